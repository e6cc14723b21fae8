/*
 * Draws three pages of an artifact's growth: level, skill and refinement. The base class's show()
 * stores the artifact, asks the page which barrier stops the next step, resets the shared limit
 * row and hands the barrier to the page's redraw(). The pages read costs and thresholds from
 * config rows picked by the artifact's levels, and a press sends its request only after the cost
 * slot agrees to pay. show() must come before any press, because the pages reach the artifact
 * through the reference it stores.
 */
#include "package/artifact/view/ArtifactGrowthPages.h"

#include "core/mvc/ViewKit.h"
#include "package/artifact/ArtifactController.h"
#include "package/common/AttrRows.h"
#include "package/common/AttrTexts.h"
#include "package/common/CommonTexts.h"
#include "package/common/GrowthRows.h"
#include "package/hero/HeroTables.h"
#include "package/onhook/OnHookEvents.h"
#include "package/props/view/PropSkill.h"
#include "package/swornhall/SwornHallController.h"
#include "package/tips/TipsController.h"
#include "platform/qx/ProgressBar.h"

using ArtifactRules::Barrier;

namespace {

constexpr TextId kHallLevelNeeded{605412}, kPlayerLevelNeeded{605415};
constexpr TextId kArtifactLevelNeeded{15207}, kRefineNeedsLevel{15209}, kRefineLevel{15208}, kNotRefinable{15213};

}  // namespace

// Static, because it runs as the initializer of _cost while the page is still being built.
Ref<CostSlot> ArtifactGrowthPage::createCost(const Ref<Widget>& row) {
    return CostSlot::create(row, {.onTap = detached([](const ItemCount& entry) {
                                      TipsController::get().openItemTips(entry.tid, {.isShowBtn = true});
                                  })});
}

void ArtifactGrowthPage::setUp() {
    find("wt_limit")->setVisible(false);
}

void ArtifactGrowthPage::show(const Ref<ArtifactVo>& artifact) {
    _artifact = artifact;
    const Barrier barrier = getBarrier();
    // Hidden on each call, since redraw() shows it again only for the barriers that need it;
    // otherwise a limit from the artifact shown before would stay.
    find("wt_limit")->setVisible(false);
    find("lab_max")->setVisible(barrier == Barrier::TopLevel);
    redraw(barrier);
    // Restacked last, when redraw() has settled which parts are visible.
    getRoot()->restack();
}

void ArtifactGrowthPage::showHallLimit(int hallLevel) {
    // The rules count hall levels without SWORN_BASE_LV, so it is added just for the text.
    showLimit(lang(kHallLevelNeeded, hallLevel + SwornHallDefine::SWORN_BASE_LV),
              [] { SwornHallController::get().openSwornView(); });
}

// The action is a plain function pointer, so a lambda given here can't capture the page.
void ArtifactGrowthPage::showLimit(const std::string& text, void (*go)()) {
    find("wt_limit")->setVisible(true);
    find<Label>("lab_limit")->setText(text);
    onClick("rlab_jump", go);
}

void ArtifactLevelPage::setUp() {
    ArtifactGrowthPage::setUp();
    onClick("btn_upLvl", [this] { attempt(); });
    setRunning(false);
}

Barrier ArtifactLevelPage::getBarrier() const {
    return ArtifactRules::getLevelBarrier(cfg(), artifact().getLevels());
}

void ArtifactLevelPage::redraw(Barrier barrier) {
    const bool isOpen = barrier == Barrier::None;
    showAttrSlots(*find("wt_attrs"), artifact().getAttrList(), attrValueText);
    find("wt_costNode")->setVisible(isOpen);
    const ArtifactLevelCfg level = getOr(cfg().artifact_lv, artifact().getLvl());
    _cost->show(isOpen ? level.expend : ItemCounts());
    find<ProgressBar>("pb_lucky")->setProgress(artifact().getLucky(), level.max_lucky);
    find<Label>("lab_lucky")->setText(fmt::format("{}/{}", artifact().getLucky(), level.max_lucky));
    if (barrier == Barrier::HallLevel) showHallLimit(ArtifactRules::getHallLevelNeeded(cfg(), artifact().getLvl()));
}

// True means that a request was made, not that a level was gained.
bool ArtifactLevelPage::attempt() const {
    if (!_cost->pay()) return false;
    ArtifactController::get().reqUpLv();
    return true;
}

void ArtifactLevelPage::setRunning(bool isRunning) {
    find("btn_allUpLvl")->setVisible(!isRunning);
    find("btn_stopUpLvl")->setVisible(isRunning);
    find("wt_buttons")->restack();
}

void ArtifactSkillPage::setUp() {
    ArtifactGrowthPage::setUp();
    onClick("btn_skillUp", [this] {
        if (_cost->pay()) ArtifactController::get().reqUpSKill(artifact().getID());
    });
}

Barrier ArtifactSkillPage::getBarrier() const {
    return ArtifactRules::getSkillBarrier(cfg(), artifact().getLevels());
}

void ArtifactSkillPage::redraw(Barrier barrier) {
    if (const auto skill = ConfigManager::getHeroSkillConfig(artifact().getSkillID())) {
        PropSkill::createHead(find("wt_skillIcon"), skill.key());
        find<Label>("lab_skill")->setText(fmt::format("{} +{}", skill->name, artifact().getSkillLvl()));
        find<RichLabel>("rlab_skill")->setText(lang(CommonText::kAlignLeft, skill->des));
    }
    // The cost, unlock_level and limit_player_lvl all come from the row of the current skill
    // level, unlike refinement, which looks one row ahead for its thresholds.
    const ArtifactSkillCfg level = getOr(cfg().artifact_skill, artifact().getSkillLvl());
    _cost->show(barrier == Barrier::None ? level.expend : ItemCounts());

    const Ref<Widget> raise = find("btn_skillUp");
    // Too low an artifact level leaves the button in place but grey, with the lock text saying
    // which level is needed; other barriers remove it.
    raise->setVisible(barrier == Barrier::None || barrier == Barrier::ArtifactLevel);
    raise->setEnabled(barrier == Barrier::None);
    raise->setGray(barrier != Barrier::None);
    const auto lock = find<Label>("lab_lock");
    lock->setVisible(barrier == Barrier::ArtifactLevel);
    lock->setText(lang(kArtifactLevelNeeded, level.unlock_level));
    if (barrier == Barrier::PlayerLevel)
        showLimit(lang(kPlayerLevelNeeded, level.limit_player_lvl), [] { fireGlobalEvent(Event::ON_HOOK_OPEN_VIEW); });
}

void ArtifactRefinePage::setUp() {
    ArtifactGrowthPage::setUp();
    onClick("btn_refine", [this] {
        if (_cost->pay()) ArtifactController::get().reqRefine();
    });
}

Barrier ArtifactRefinePage::getBarrier() const {
    return ArtifactRules::getRefineBarrier(cfg(), artifact().getLevels());
}

void ArtifactRefinePage::redraw(Barrier barrier) {
    // An artifact level that is too low still lets the player preview the next gains; the other
    // barriers hide them.
    const bool hasNext = barrier == Barrier::None || barrier == Barrier::ArtifactLevel;
    find("wt_gains")->setVisible(hasNext);
    if (hasNext) showGains();
    _cost->show(barrier == Barrier::None ? getOr(cfg().artifact_refine, artifact().getRefineLv()).expend
                                         : ItemCounts());

    // The cost above belongs to the current row and the conditions to the next one. Going from 3
    // to 4, expend is read from row 3, while unlock_level, gathering_lv and the gains are read
    // from row 4.
    const ArtifactRefineCfg next = getOr(cfg().artifact_refine, artifact().getRefineLv() + 1);
    const auto lock = find<Label>("lab_lock");
    lock->setVisible(barrier != Barrier::None && barrier != Barrier::TopLevel);
    lock->setText(barrier == Barrier::ArtifactLevel ? lang(kRefineNeedsLevel, next.unlock_level) : lang(kNotRefinable));
    if (barrier == Barrier::HallLevel) showHallLimit(next.gathering_lv);

    const Ref<Widget> refine = find("btn_refine");
    // Unlike the skill button, this one stays visible, though grey, for each barrier except the
    // top level.
    refine->setVisible(barrier != Barrier::TopLevel);
    refine->setEnabled(barrier == Barrier::None);
    refine->setGray(barrier != Barrier::None);
}

void ArtifactRefinePage::showGains() const {
    const int refineLv = artifact().getRefineLv();
    const AttrValues total = ArtifactRules::getRefineAttrs(cfg(), refineLv);
    std::vector<GrowthValue> gains{{.before = lang(kRefineLevel, refineLv), .after = lang(kRefineLevel, refineLv + 1)}};
    // A row's refine_att holds increases, not new totals, so a total of 300 and a gain of 50 show
    // as 300 and 350. Attributes that the next level doesn't raise get no line.
    for (const AttrValue& gain : getOr(cfg().artifact_refine, refineLv + 1).refine_att) {
        const auto text = [&](Amount value) { return setAttrPercentStr(gain.type, static_cast<double>(value), true); };
        const Amount before = attrValueOf(total, gain.type);
        gains.push_back({.before = getAttrName(gain.type) + " " + text(before),
                         .after = text(before + gain.value),
                         .icon = getAttrIconPath(gain.type)});
    }
    showGrowth(find("wt_gains"), gains);
}
