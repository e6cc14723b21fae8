/*
 * Presents the boss of a floor and what beating him with the chosen buffs would bring. Opening
 * draws everything at once from the tables, as if nothing were won or chosen, and then asks the
 * server; the reply fills in the best stars, the claimed mark and the buffs. Both that reply and a
 * later choice of buffs pass through setBuffs, which updates the screen and the model together.
 * The stars of the buffs, added up, select the star award. A second, small screen lists the boss's
 * skills.
 */
#include "package/jzfight/view/JzFightBossViews.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/common/AwardRow.h"
#include "package/formation/FormationController.h"
#include "package/jzfight/JzFightController.h"
#include "package/jzfight/JzFightEvents.h"
#include "package/jzfight/JzFightTables.h"
#include "package/jzfight/model/JzFightModel.h"
#include "package/jzfight/view/JzFightParts.h"
#include "package/props/view/PropSkill.h"
#include "platform/qx/StarBar.h"

namespace {

constexpr TextId kBuffsAllowed{608946};
constexpr double kBossScale = 0.8;
constexpr Vec2 kFeet{0, -20};

JzFightModel& model() {
    return JzFightController::get().getModel();
}

const JourneyCityCfg& bossCityOf(int floor) {
    return JzFightModel::getCityCfg(floor, JzFightModel::kBossCity);
}

JourneyMonster bossOf(int floor) {
    // An unknown monster or an empty boss slot gives a boss whose fields are all 0.
    return model().getMonsterData(bossCityOf(floor).monster_id).at(JzFightModel::kBossSlot).value_or(JourneyMonster{});
}

/// What these stars bring beyond the best victory so far; the awards are compared by their places.
ItemCounts getGain(const JourneyAwardCfg& awards, int stars, int bestStars) {
    const auto* reached = findValue(awards.star_award, stars);
    // The star count must match a configured entry exactly; without one, or without beating the
    // best, there is no gain.
    if (!reached || stars <= bestStars) return {};
    ItemCounts gain = reached->award_list;
    // Only the difference is paid: if 3 stars bring 100 and 5 bring 160, going from 3 to 5 brings
    // 60. Where the earlier stars have no entry the full amounts stay, as do places beyond the end
    // of the earlier list. Both lists must hold the same item at the same place.
    if (const auto* earlier = findValue(awards.star_award, bestStars))
        for (std::size_t place = 0; place < std::min(gain.size(), earlier->award_list.size()); ++place)
            gain[place].num -= earlier->award_list[place].num;
    return gain;
}

}  // namespace

void JzFightBossView::bindAllEvents() {
    onClick("btn_fight", &JzFightBossView::fight);
    onClick("btn_video", [this] { JzFightController::get().openFightVideoView(_city.nowFloor, _city.cityId); });
    onClick("btn_select", &JzFightBossView::selectBuffs);
    onClick("btn_skill", [this] {
        // Looked up at the tap, so it follows the floor that the screen was last opened for.
        const auto hero = ConfigManager::getHeroConfig(bossOf(_city.nowFloor).hero_tid);
        JzFightController::get().openBossSkillTipsView({hero->skill.begin(), hero->skill.end()});
    });
}

void JzFightBossView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UpdateBossFloorInfo, [this](const SC_JOURNEY_BOSS_CITY_INFO& info) {
        // Must be set before setBuffs, which redraws the star awards against it.
        _maxStar = info.maxStar;
        showFirstAwards(info.isFirst == 1);
        setBuffs(info.buffIdList);
    });
    // A new choice leaves the best stars alone and changes only the buffs, and with them the gain.
    addGlobalEventHandler(Event::UpdateSelectBuffInfo,
                          [this](const SC_JOURNEY_CHOOSE_BUFF& choice) { setBuffs(choice.buffIdList); });
}

void JzFightBossView::active(const JzFightCityArgs& args) {
    // The floor comes first, since all the show methods below read it. The stars and buffs are
    // cleared so that nothing from an earlier opening shows until the reply arrives.
    _city = args;
    _maxStar = 0;
    _buffIds = {};
    _buffLimit = ConfigManager::getJZFightCfg(args.nowFloor)->choose_buff_limit;
    showBoss();
    showFirstAwards(false);
    showStarAwards();
    showBuffs();
    // Sent last: the reply draws over the provisional state above.
    JzFightController::get().reqJourneyBossCityInfo(args.nowFloor);
}

void JzFightBossView::showBoss() {
    const JourneyMonster boss = bossOf(_city.nowFloor);
    const auto hero = ConfigManager::getHeroConfig(boss.hero_tid);
    const Ref<Widget> stand = find("wt_model");
    // The figure is kept in a member because deactive destroys it. It stands at half the width of
    // its holder, moved by kFeet: a width of 300 puts it at 150, -20.
    _figure = addHeroModelByModelId(
        *stand, hero->model,
        {.actions = {"show"}, .scale = kBossScale, .position = Vec2(stand->getWidth() / 2, 0) + kFeet});
    find<Label>("lab_name")->setText(hero->name);
    find<Label>("lab_level")->setText(fmt::format("Lv.{}", boss.hero_level));
    find("img_camp")->setPicture(HeroDefine::CAMP_FLAG_PIC(hero->camp_type));
    // The name and level vary in width, so the row is laid out again once both are set.
    find("wt_boss")->restack();
    UIUtil::setHeroSpdStar(find<StarBar>("spb_star"), boss.hero_star);
    find<Label>("lab_power")->setText(bossCityOf(_city.nowFloor).power);
    find<Label>("lab_city")->setText(getJourneyCityName(_city.nowFloor, bossCityOf(_city.nowFloor)));
}

void JzFightBossView::showFirstAwards(bool isClaimed) {
    const JourneyCityCfg& city = bossCityOf(_city.nowFloor);
    const JourneyAwardCfg& awards = JzFightModel::getRewardCfg(_city.nowFloor, city);
    showAwards(find("pgv_first"), model().getRewardRatio(_city.nowFloor, city.line).of(awards.first_award),
               {.isGray = isClaimed});
    find("lab_get")->setVisible(isClaimed);
}

void JzFightBossView::setBuffs(const std::vector<int>& buffIds) {
    _buffIds = buffIds;
    // The selection screen starts from the model's list, so it has to hold the same buffs as this
    // screen.
    model().setSelectBuffList(_city.nowFloor, buffIds);
    showStarAwards();
    showBuffs();
}

void JzFightBossView::showStarAwards() {
    find<Label>("lab_passStar")->setText(worded("x{}", _maxStar));
    const JourneyCityCfg& city = bossCityOf(_city.nowFloor);
    const ItemCounts gain =
        getGain(JzFightModel::getRewardCfg(_city.nowFloor, city), JzFightModel::countStars(_buffIds), _maxStar);
    // Scaled after the subtraction, so each difference is rounded once.
    showAwards(find("pgv_star"), model().getRewardRatio(_city.nowFloor, city.line).of(gain));
    find("lab_empty")->setVisible(gain.empty());
}

void JzFightBossView::showBuffs() {
    find<Label>("lab_buffs")->setText(lang(kBuffsAllowed, _buffLimit));
    // The chosen buffs and one empty slot for the next, up to the limit: with a limit of 3, one
    // buff shows 2 slots and three buffs show 3.
    const int shown = std::min(static_cast<int>(_buffIds.size()) + 1, _buffLimit);
    for (int place = 0; const Ref<Widget>& slot : findNumbered("img_buff")) {
        const int* buffId = tryAt(_buffIds, place);
        // The place moves on here, so the buff id has to be read before this line.
        slot->setVisible(place++ < shown);
        slot->find("wt_buff")->setVisible(buffId != nullptr);
        slot->find("img_add")->setVisible(buffId == nullptr);
        if (buffId) showJourneyBuff(*slot, *buffId);
        // Bound anew at each redraw, as a slot may change between taken and empty. A taken slot
        // shows all the chosen buffs, an empty one opens the selection.
        onClick(slot, [this, isTaken = buffId != nullptr] {
            isTaken ? JzFightController::get().openBuffTipsView(_buffIds) : selectBuffs();
        });
    }
    find("wt_buffs")->restack();
}

void JzFightBossView::selectBuffs() {
    JzFightController::get().openBuffSelectView(_city.nowFloor, _buffLimit);
}

/// Without a question, whatever tries are left.
void JzFightBossView::fight() {
    // The tap only opens the formation; the fight starts when that screen calls back. Until then
    // this screen stays open, and the callback reads the city from it before closing it.
    FormationController::get().openFormationView2(Formation_Tab_Type::JZFight, bind([this](bool skips) {
                                                      startJourneyFight(_city, skips);
                                                      close();
                                                  }));
}

void JzFightBossSkillView::active(const JzFightBossSkillArgs& args) {
    find<List>("pgv_skills")->setItems(args.skillList, [](Widget& row, int skillId) {
        const auto skill = ConfigManager::getHeroSkillConfig(skillId);
        // Name and description stand in the row itself, so the icon opens no tips.
        PropSkill::createHead(row.find("wt_skill"), skillId, {.showTips = false});
        row.find<Label>("lab_name")->setText(skill->name);
        row.find<Label>("rlab_des")->setText(skill->des);
    });
}
