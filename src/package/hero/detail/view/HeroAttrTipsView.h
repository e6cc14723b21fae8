#pragma once

#include "core/mvc/BaseView.h"
#include "package/hero/detail/HeroDetailScreens.h"

/// The totals of a hero, and the bonuses that the whole account or the owner has. A tap on a bonus leads to the
/// player's own.
class AttrBreakdownView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/hero_attr_tips.ui";
    using BaseView::BaseView;

protected:
    /// The level of a bonus; none where there is none.
    struct Bonuses {
        std::optional<int> guildLevel;
        std::optional<int> holyLevel;
        int holyStep = 0;
        /// Left out with the sworn hall closed, together with the land's.
        std::optional<int> swornLevel;
        int landLevel = 0;
    };

    /// An attribute that is not listed reads 0.
    void showAttrs(const AttrMap& attrs, bool showsNation);
    void showBonuses(JOB job, CAMP camp, const Bonuses& bonuses);

private:
    void bindAllEvents() override;
    void openGuildSkills();
    void openHoly();

    AttrMap _nation;
};

/// One of the player's own heroes, or a template.
class HeroAttrTipsView : public AttrBreakdownView {
public:
    using AttrBreakdownView::AttrBreakdownView;
    void active(const HeroAttrTipsArgs& args);
};

/// Another player's hero.
class OtherHeroAttrTipsView : public AttrBreakdownView {
public:
    using AttrBreakdownView::AttrBreakdownView;
    void active(const OtherHeroAttrTipsArgs& args);
};
