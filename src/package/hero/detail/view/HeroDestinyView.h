#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/CostSlot.h"
#include "package/common/TabStrip.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/hero/model/vo/HeroVo.h"
#include "platform/qx/List.h"
#include "platform/qx/ListBox.h"

/// The destiny of a hero: levels that raise its attributes, and the skills that come with some of them.
class HeroDestinyView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/hero_destiny.ui";
    using BaseView::BaseView;
    void active(const HeroId& heroId);

private:
    enum Tab { Attributes, Skills };

    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;

    void refresh();
    void showAttrs();
    void showPanel();
    void showSkills();
    bool isUnlocked(const HeroVo::DestinySkill& skill) const { return skill.lv <= _hero->getDestinyLv(); }

    /// Lights the unlocked nodes that are dark yet; after an upgrade, with a flourish.
    void lightNodes(bool isUpgrade);
    void lightBall(bool isUpgrade);
    bool hasDarkNode() const;

    Ref<HeroVo> _hero;
    std::vector<HeroVo::DestinySkill> _skills;
    std::vector<Ref<Widget>> _nodes = findNumbered("wt_skillNode");
    Ref<Widget> _ball = find("img_ball"), _progress = find("wt_ballProg");
    double _fullHeight = _progress->getHeight();
    Ref<List> _attrList = find<List>("pgv_attrList");
    Ref<ListBox> _skillList = find<ListBox>("pgv_skillList");
    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("wt_choose"));
    Ref<CostSlot> _cost;
};
