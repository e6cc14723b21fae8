#pragma once

#include "package/common/ButtonLook.h"
#include "package/dup/model/DupDefine.h"

class HeroVo;
class SupportFriendVo;
struct DispatchHeroVo;

// What the support dialogs of the endless trial and the expedition share.
namespace DupParts {

/// Each fills all of a row of "ui/dupSupportRow.ui" but its button.
void showSupportHero(Widget& row, const SupportFriendVo& support);
void showSupportHero(Widget& row, const HeroVo& hero);
void showSupportHero(Widget& row, const DispatchHeroVo& hero);
/// Dresses that button, and gives it.
Ref<Widget> showSupportButton(Widget& row, TextId caption, ButtonLook look);

/// Lights one of the two tabs of "ui/dupSupportTabs.ui".
void showSupportTabs(const Widget& root, DupDefine::ShowType chosen);

/// The player's heroes by star and level, highest first.
std::vector<Ref<HeroVo>> getHeroesToLend();

}  // namespace DupParts
