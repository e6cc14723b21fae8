#pragma once

#include "base/Object.h"
#include "platform/qx/Fwd.h"

class SpineAnimationRo;
class SpineAnimationSetRo;

/// A monster that stands in the box of its cell. An effect can lie on it.
class ExcursionMonsterSo : public Object {
public:
    ExcursionMonsterSo(Widget& box, const std::string& asset, bool withEffect = false);

protected:
    void onDestroy() override;

private:
    Ref<SpineAnimationSetRo> _monsterModel;
    Ref<SpineAnimationRo> _monsterEffect;
};

/// One that guards its cell, and has a flag.
class ExcursionMonsterSo2 : public ExcursionMonsterSo {
public:
    ExcursionMonsterSo2(Widget& box, const std::string& asset);
};
