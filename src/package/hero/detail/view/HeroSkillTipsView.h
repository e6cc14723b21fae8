#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/TipCard.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "platform/qx/ScrollView.h"

/// The tip of any skill.
class HeroSkillTipsView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/hero_skill_tips.ui";
    using BaseView::BaseView;
    void active(const HeroSkillTipsArgs& args);

private:
    TipCard _card{find<ScrollView>("lv1")};
};

/// Announces a skill that a hero has gained.
class HeroUnlockSkillTipsView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/hero_unlock_skill_tips.ui";
    using BaseView::BaseView;
    void active(int skillId);
};
