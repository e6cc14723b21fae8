/*
 * Holds the table of generals that the page shares with its popups, and the popups themselves:
 * awards by number of recruits, the choice of a hero and the list of won heroes. In the choice,
 * _highlighted is the hero the player looks at and _args.targetId the one the server has
 * confirmed. The second follows the first only through choose, the question about diamonds and a
 * successful answer in onChosen.
 */
#include "package/activity/recruit/view/RecordOfGeneralsPopups.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/activity/recruit/ActivityRecruitController.h"
#include "package/activity/recruit/ActivityRecruitEvents.h"
#include "package/battle/BattleController.h"
#include "package/common/DiamondQuestion.h"
#include "package/common/Figures.h"
#include "package/common/KnownRows.h"
#include "package/common/MoneyTexts.h"
#include "package/hero/HeroController.h"
#include "package/hero/HeroTables.h"
#include "package/hero/model/vo/HeroDemoVo.h"
#include "package/props/view/PropHero.h"
#include "package/tips/TipsController.h"
#include "platform/engine/Action.h"
#include "platform/qx/StarBar.h"

namespace {

// The second value goes into the names of the pictures, so 30510 leads to RecordOfGenerals_hero_2.
// A known hero missing here still gets a row in the choice, but no picture of his own and no
// battle.
constexpr General kGenerals[] = {
    {20510, 1, "1001-1-14-1869232"},
    {30510, 2, "10001-1-14-2100628"},
    {30508, 3, "10001-1-14-2100629"},
    {10511, 4, "10001-1-14-2100624"},
};

constexpr TextId kMoreAwards{615620};
/// Around the icon of diamonds, the price and the hero's name.
constexpr TextId kAskToChoose{615621};
constexpr int kShownStar = 10;
constexpr double kStarsAt = 67;
constexpr auto kChosenEffect = "E10144_QM", kTitle = "E10014_QM";
constexpr int kMostColumns = 5;

}  // namespace

// Null for an id outside the table; callers then hide the picture or do nothing.
const General* findGeneral(int heroTid) {
    return findBy(kGenerals, &General::tid, heroTid);
}

void showGeneral(Widget& picture, int heroTid) {
    const General* general = findGeneral(heroTid);
    picture.setVisible(general != nullptr);
    if (general)
        picture.setPicture(PathUtil::getRecordOfGeneralsPNG(fmt::format("RecordOfGenerals_hero_{}", general->picture)));
}

// The awards for the number of recruits.

std::vector<ScoreTarget> targetsOf(const SC_YUNYING_STAR_RECRUIT_INFO& info) {
    return mapped(info.targetList, [](const StarRecruitTarget& target) {
        // The packet names one item for each target, while ScoreTarget takes a list, so the award
        // becomes a list with one entry.
        return ScoreTarget{target.id, target.need, target.state, {{target.tid, target.num}}};
    });
}

void ActivityRecordOfGeneralsBoxView::addAllGlobalEventHandler() {
    // Follows new info while the popup is open, so its states are those of the last packet.
    addGlobalEventHandler(Event::EventStarRecruitInfo,
                          [this](const SC_YUNYING_STAR_RECRUIT_INFO& info) { show(targetsOf(info), info.totleNum); });
}

RecruitTargetsView::Look ActivityRecordOfGeneralsBoxView::getLook() const {
    return {kMoreAwards, "txt_cn_action_RecordOfGeneralsBox_AwardMore"};
}

void ActivityRecordOfGeneralsBoxView::claim(int targetId) const {
    ActivityRecruitController::get().reqYunyingStarRecruitTargetAward(getActivityId(), targetId);
}

// The choice of a hero.

void ActivityRecordOfGeneralsSelectHeroView::bindAllEvents() {
    onClick("btn_ok", &ActivityRecordOfGeneralsSelectHeroView::choose);
    onClick("btn_cancel", &ActivityRecordOfGeneralsSelectHeroView::close);
    onClick("btn_hero", [this] {
        close();  // it would hide the hero
        HeroController::get().openHeroView(make<HeroDemoVo>(_highlighted, kShownStar));
    });
    onClick("btn_battle", [this] {
        if (const General* general = findGeneral(_highlighted))
            BattleController::get().reqBattleVideo(BattleId(std::string(general->battle)));
    });
}

void ActivityRecordOfGeneralsSelectHeroView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::EventStarRecruitSelectBack, &ActivityRecordOfGeneralsSelectHeroView::onChosen);
}

void ActivityRecordOfGeneralsSelectHeroView::active(const GeneralChoiceArgs& args) {
    _args = args;
    highlight(args.targetId);
}

void ActivityRecordOfGeneralsSelectHeroView::highlight(int heroTid) {
    _highlighted = heroTid;
    // The whole list is filled anew, as the mark moves from one row to another. _highlighted must
    // be set first, because fillRow compares with it. Unknown heroes are filtered out here, and
    // fillRow relies on that when it reads the hero's config unchecked.
    find<List>("pgv_heroes")->setItems(filtered(_args.cfgHerTidList, &isKnownHero), [this](Widget& row, HeroTid tid) {
        fillRow(row, tid);
    });
    showHighlighted();
}

void ActivityRecordOfGeneralsSelectHeroView::fillRow(Widget& row, int heroTid) {
    const auto hero = ConfigManager::getHeroConfig(heroTid);
    const General* general = findGeneral(heroTid);
    row.find("img_highlight")->setVisible(heroTid == _highlighted);
    row.find("img_hero")->setVisible(general != nullptr);
    if (general) row.find("img_hero")->setPicture(fmt::format("recordofgenerals_change_{}.png", general->picture));
    row.find<Label>("lab_name")->setText(hero->name);
    row.find("img_camp")->setPicture(HeroDefine::CAMP_FLAG_PIC(hero->camp_type));
    UIUtil::setHeroSpdStar(row.find<StarBar>("sb_star"), hero->init_star, kStarsAt);
    onClick(row, [this, heroTid] {
        if (heroTid != _highlighted) highlight(heroTid);
    });
}

void ActivityRecordOfGeneralsSelectHeroView::showHighlighted() {
    showGeneral(*find("img_general"), _highlighted);
    const General* general = findGeneral(_highlighted);
    find("img_title")->setVisible(general != nullptr);
    if (general) find("img_title")->setPicture(fmt::format("recordofgenerals_herotitle_{}.png", general->picture));
    const bool isChosen = _highlighted == _args.targetId;
    find("img_chosen")->setVisible(isChosen);
    // The hero already chosen cannot be chosen, and paid for, again.
    setWidgetEnabled(find("btn_ok"), !isChosen);
}

void ActivityRecordOfGeneralsSelectHeroView::choose() {
    if (!_choosing.checkOver()) return;
    // Kept apart from _highlighted, which may have changed by the time the question is answered.
    const int heroTid = _highlighted;
    const std::string question =
        lang(kAskToChoose, diamondIcon(), _args.selectCostNum, ConfigManager::getHeroConfig(heroTid)->name);
    askForDiamonds(_args.selectCostNum, whileAlive([this, heroTid] {
                       // Tested again, since the question may have stood open for a while after
                       // the check above.
                       if (!_choosing.begin()) return;
                       _asked = heroTid;
                       ActivityRecruitController::get().reqYunyingStarRecruitSelect(_args.id, heroTid);
                   }),
                   {.question = question});
}

void ActivityRecordOfGeneralsSelectHeroView::onChosen(const SC_YUNYING_STAR_RECRUIT_SELECT_BACK& answer) {
    if (answer.activityId != _args.id) return;
    // Ended before the result is looked at, so a refusal leaves the way open for another try.
    _choosing.end();
    if (answer.result != kSuccess || _asked == 0) return;
    // With _asked back at 0, a second answer without a new request stops at the check above and
    // plays no effect.
    _args.targetId = std::exchange(_asked, 0);
    highlight(_args.targetId);
    const Ref<Widget> mark = find("img_chosen");
    // highlight has just made the mark visible, so its alpha drops to 0 before it fades in.
    mark->setAlpha(0);
    mark->runAction(act::fadeIn(1));
    Game().UIEffect.addSpineRo(*find("wt_effect"), kChosenEffect);
}

// The heroes of a draw.

void ActivityRecordOfGeneralsGetItemView::active(const std::vector<AwardedHero>& won) {
    // fillCell reads each hero's name without a check, so unknown ids must be gone by now.
    const std::vector<AwardedHero> heroes = knownHeroes(won, &AwardedHero::hero_tid);
    if (!_title) _title = addSpineToNode(*find("wt_titleNode"), kTitle, {.position = {200, 50}});
    _title->play(false);

    const auto list = find<List>("pgv_rewardList");
    const int count = static_cast<int>(heroes.size());
    // 3 heroes give 3 columns, and 10 give 5, in two rows. Without the lower bound an empty list
    // would ask for 0 columns and no width.
    const int columns = std::clamp(count, 1, kMostColumns);
    list->setColumns(columns);
    list->setWidth(columns * list->getItemTemplate()->getWidth());
    list->setItems(
        heroes,
        [this, count](Widget& cell, const AwardedHero& hero, int index) { fillCell(cell, hero, index + 1 == count); },
        ScrollPosition::Reset);
}

void ActivityRecordOfGeneralsGetItemView::fillCell(Widget& cell, const AwardedHero& hero, bool isLast) {
    const int tid = hero.hero_tid;
    cell.find<Label>("lab_name")->setText(ConfigManager::getHeroConfig(tid)->name);
    PropHero::createHead(cell.find("wt_hero"), tid,
                         {.star = hero.hero_star,
                          .lv = hero.hero_level,
                          .fashionId = hero.fashion_id,
                          .onTap = detached([tid] { TipsController::get().openHeroCompondView(tid); })});
    if (_cellsToPop == 0) return;
    // Cells pop in until the counter is 0, and the last cell sets it to 0 whatever is left. From a
    // count of 10 and with 3 heroes it goes 9, 8, 0; cells filled again after that stand still.
    _cellsToPop = isLast ? 0 : _cellsToPop - 1;
    cell.setScale(1.5);
    cell.runAction(act::scaleTo(0.1, 1));
}
