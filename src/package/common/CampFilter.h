#pragma once

#include "base/Callback.h"
#include "package/hero/model/HeroDefine.h"
#include "platform/qx/Fwd.h"

/// Drives "ui/campFilter.ui", the row of buttons that narrows a list of heroes to one camp. The view keeps the choice.
namespace CampFilter {

/// `CAMP::Any` stands for all.
void bind(const Widget& row, const Callback<void(CAMP)>& onTap);
void show(const Widget& row, CAMP chosen);
/// Null for a camp that cannot be played.
Ref<Widget> getButton(const Widget& row, CAMP camp);

}  // namespace CampFilter
