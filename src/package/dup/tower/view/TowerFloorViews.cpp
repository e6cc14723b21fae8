/*
 * Runs the window of a single floor for both towers, with its guard, awards, records and buttons.
 * A subclass reads its own table in active(), passes the floor to showFloor() and then requests
 * the pass records, which arrive as an event and replace the placeholders. The base handles
 * fighting and sweeping with the tries from getTower(), and leaves purchases and videos to the
 * subclass. A sweep holds a request mark until the tower's info event reaches onTries().
 */
#include "package/dup/tower/view/TowerFloorViews.h"

#include "core/mvc/ViewKit.h"
#include "package/battle/BattleController.h"
#include "package/common/CommonTexts.h"
#include "package/common/DiamondQuestion.h"
#include "package/dup/tower/DupTowerController.h"
#include "package/dup/tower/DupTowerEvents.h"
#include "package/dup/tower/DupTowerTables.h"
#include "package/dup/tower/DupTowerTexts.h"
#include "package/dup/tower/model/DupTowerModel.h"
#include "package/dup/view/StarConditionRows.h"
#include "package/formation/FormationController.h"
#include "package/guide/GuideController.h"
#include "package/guide/GuideScreens.h"
#include "package/hero/HeroTables.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kSweep{18009}, kAskToSweep{18018}, kCannotSweep{18017}, kNotEnoughDiamonds{25520};
/// The lines for two records; each is followed by a value, or else by a text that says there is none.
constexpr std::array kRecords{TextId{18005}, TextId{18006}};
constexpr TextId kRecordValue{18025}, kNoRecord{18026};
// For the high tower only. The trial tower shows its sweep button on floors that are already
// cleared.
constexpr int kStarsToSweep = 3;
/// Of the tutorial.
constexpr int kFightStep = 3;

// Lets first-time and regular awards share one list, with the mark kept beside the item.
struct FloorAward {
    ItemCount item;
    bool isFirst = false;
};

DupTowerController& towers() {
    return DupTowerController::get();
}

void fillAward(Widget& cell, const FloorAward& award) {
    PropItem::createItem(cell.find("wt_itemIcon"), award.item, {.fit = true});
    cell.find("img_first")->setVisible(award.isFirst);
}

}  // namespace

void TowerFloorView::bindFrameEvents() {
    onClick("btn_fight", &TowerFloorView::fight);
    onClick("btn_sweep", &TowerFloorView::sweep);
    onClick("btn_video", [this] { reqVideo(); });
}

// The window owns the guard's model, so it has to go when the window does.
void TowerFloorView::deactiveFrame() {
    _guard.destroy();
}

// Stores the number and the first-fight flag before drawing, as the awards, sweep() and
// startFight() depend on them. At current floor 12, floor 12 is a first fight and floor 11 is not.
void TowerFloorView::showFloor(const Floor& floor) {
    _floor = floor.number;
    _isFirstFight = floor.number == getTower().getCurFloor();
    find<Label>("lab_title")->setText(lang(TowerText::kFloor, floor.number));
    find<Label>("lab_power")->setText(floor.power);

    const Ref<Widget> stand = find("wt_model");
    // The window can be shown for another floor while a guard still stands, so the old one is
    // removed before the new one is added.
    _guard.destroy();
    // Half the stand's width centres the model: a stand 300 wide puts it at x 150.
    _guard = addHeroModelByModelId(*stand, floor.guard, {.actions = {"show"}, .position = {stand->getWidth() / 2, 0}});

    // First-time awards lead the list, and only while the floor is still to be cleared.
    std::vector<FloorAward> awards;
    if (_isFirstFight)
        for (const ItemCount& item : floor.firstAwards) awards.push_back({item, true});
    for (const ItemCount& item : floor.awards) awards.push_back({item});
    find<List>("pgv_item")->setItems(awards, &fillAward, ScrollPosition::Reset);

    // Clears the lines at once, so that the records of a floor shown before do not remain while
    // the answer is on its way.
    for (std::size_t line = 0; line < kRecords.size(); ++line) showRecord(line, lang(kNoRecord));
    showSweepButton();
}

void TowerFloorView::showRecords(std::vector<TypeValue> records) {
    // The highest type goes to the first line: types 1 and 2 appear as 2, then 1. Equal types keep
    // the order in which they came. Sorting works on the method's own copy, so the event's packet
    // stays as it is.
    std::ranges::stable_sort(records, std::greater(), &TypeValue::type);
    // The shorter side sets the limit. A single record leaves the second line at its placeholder,
    // and a third record is not shown.
    for (std::size_t line = 0; line < std::min(records.size(), kRecords.size()); ++line)
        showRecord(line, toText(records[line].value));
}

void TowerFloorView::showRecord(std::size_t line, const std::string& value) {
    find<Label>(fmt::format("rlab_record{}", line + 1))
        ->setText(lang(CommonText::kAlignLeft, lang(at(kRecords, line)) + lang(kRecordValue, value)));
}

void TowerFloorView::showSweepButton() {
    const TowerVo& tower = getTower();
    // With 0 tries and 2 purchases left the button shows the price. With neither left it goes back
    // to the plain label, and sweep() answers the click with a tip.
    const bool isPaid = tower.getTimes() <= 0 && tower.getBuyTimes() > 0;
    const Ref<Widget> button = find("btn_sweep");
    button->find("img_cost")->setVisible(isPaid);
    button->find<Label>("lab_sweep")
        ->setText(isPaid ? fmt::format("{} {}", tower.getBuyPrice(), lang(kSweep)) : lang(kSweep));
    button->restack();
}

// An info event is taken as the answer to a running sweep or purchase, so the mark ends and the
// button follows the new numbers of tries.
void TowerFloorView::onTries() {
    _sweeping.end();
    showSweepButton();
}

void TowerFloorView::sweep() {
    // Checked ahead of everything else, so that no question about diamonds appears while an
    // earlier request is unanswered.
    if (!_sweeping.checkOver()) return;
    const TowerVo& tower = getTower();
    // Tries in hand are used up before a purchase is offered.
    if (tower.getTimes() > 0) {
        if (!_sweeping.begin(find("btn_sweep"))) return;
        return BattleController::get().reqStartBattle(getBattleType(), {.id = _floor, .skip = BATTLE_SKIP_TYPE::Sweep});
    }
    if (tower.getBuyTimes() <= 0) return TipsController::get().showTips(kCannotSweep);
    DiamondQuestionOptions question = getSweepQuestion();
    question.question = kAskToSweep;
    // The mark begins only once the player has agreed, so a declined question leaves nothing to
    // end. The purchase is sent only if begin() still allows it at that moment.
    askForDiamonds(tower.getBuyPrice(), whileAlive([this] {
                       if (_sweeping.begin(find("btn_sweep"))) reqBuySweep();
                   }),
                   std::move(question));
}

// Opens the line-up first; the battle waits for the callback.
void TowerFloorView::fight() {
    FormationController::get().openFormationView2(Formation_Tab_Type::TrialTower, bind([this] { startFight(); }));
}

/// The line-up is saved. Only floors that are cleared already take a try.
void TowerFloorView::startFight() {
    // With no tries left, the current floor can still be fought, while a cleared one only brings
    // up the tip.
    if (_isFirstFight || getTower().getTimes() > 0)
        BattleController::get().reqStartBattle(getBattleType(), {.id = _floor});
    else
        TipsController::get().showTips(TowerText::kNoTriesLeft);
    // Reached on both paths, so the window also closes after the tip.
    close();
}

// The trial tower.

void TowerFloorInfoView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::TRIAL_TOWER_INFO, &TowerFloorInfoView::onTries);
    // The answer may belong to a floor that was shown before, so records with another id are
    // ignored.
    addGlobalEventHandler(Event::TOWER_FLOOR_PASS_INOF, [this](const SC_TOWER_PASS_INFO& records) {
        if (records.id == getFloor()) showRecords(records.list);
    });
}

// Here the table's BOSS is a hero, whose row supplies the model and the history. The high tower's
// table gives the model directly.
void TowerFloorInfoView::active(const TowerFloorArgs& args) {
    const auto floor = ConfigManager::getTowerCfg(args.floor);
    const auto boss = ConfigManager::getHeroConfig(floor->BOSS);
    showFloor({args.floor, boss->model, floor->power, floor->first_awards, floor->awards});
    find<Label>("lab_history")->setText(boss->history);
    // The sweep button and the note exclude each other. Both are set before the buttons are laid
    // out.
    find("btn_sweep")->setVisible(!isFirstFight());
    find("lab_note")->setVisible(isFirstFight());
    find("wt_buttons")->restack();
    towers().reqTowerPassInfo(args.floor);
    // Comes last, so that the guide points at the fight button in its final place.
    checkGuide();
}

const TowerVo& TowerFloorInfoView::getTower() const {
    return towers().getModel().getTrialTower();
}

void TowerFloorInfoView::reqBuySweep() {
    towers().reqTowerBuyTimes(TowerPurchase::Sweep, getFloor());
}

DiamondQuestionOptions TowerFloorInfoView::getSweepQuestion() {
    return {.countsFirst = true, .onShort = kNotEnoughDiamonds};
}

void TowerFloorInfoView::reqVideo() {
    towers().reqTowerVideo(getFloor());
}

void TowerFloorInfoView::checkGuide() {
    GuideController& guide = GuideController::get();
    if (!guide.isAtStep(GuideId::TrialTowerGuide, kFightStep)) return;
    // The guide's callback has to start the fight itself. Since fight() only opens the line-up,
    // the guide closes and the next one is looked for before any battle has begun.
    guide.pointAt(find("btn_fight"), whileAlive([this] {
                      GuideController::get().updateStepIndex();
                      fight();
                      GuideController::get().closeGuide();
                      GuideController::get().checkNextGuide();
                  }));
}

// The high tower.

void HightTowerInfoView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::HIGHT_TOWER_INFO, &HightTowerInfoView::onTries);
    // One answer carries both the records and the met conditions, so the id check guards the two
    // together.
    addGlobalEventHandler(Event::HIGHT_TOWER_FLOOR_PASS_INFO, [this](const SC_HIGH_TOWER_PASS_INFO& records) {
        if (records.id != getFloor()) return;
        showRecords(records.attList);
        showStars(records.condList);
    });
}

void HightTowerInfoView::active(const TowerFloorArgs& args) {
    const auto floor = ConfigManager::getHightTowerCfg(args.floor);
    showFloor({args.floor, floor->BOSS, floor->power, floor->first_awards, floor->awards});
    // Marks every condition as unmet until the answer arrives. It has to follow showFloor(),
    // because showStars() looks up the conditions of the stored floor.
    showStars({});
    // Having cleared the floor is not enough here: with two stars on record the button stays
    // hidden.
    find("btn_sweep")
        ->setVisible(towers().getModel().getHightTowerVo().getPassStarNumById(args.floor) >= kStarsToSweep);
    find("wt_buttons")->restack();
    towers().reqHighTowerPassInfo(args.floor);
}

const TowerVo& HightTowerInfoView::getTower() const {
    return towers().getModel().getHightTowerVo();
}

void HightTowerInfoView::reqBuySweep() {
    towers().reqHighTowerBuyTimes(TowerPurchase::Sweep, getFloor());
}

DiamondQuestionOptions HightTowerInfoView::getSweepQuestion() {
    // Choosing to recharge closes this window.
    return {.onRecharge = whileAlive([this] { close(); })};
}

void HightTowerInfoView::reqVideo() {
    towers().reqHighTowerVideo(getFloor());
}

// Matches by type, so the order of the list does not matter: conditions of types 4, 7 and 9 with
// the list 9, 4 give met, unmet, met. The table must supply a condition for each slot of the
// result.
void HightTowerInfoView::showStars(const std::vector<int>& metTypes) {
    const auto conditions = ConfigManager::getHightTowerCfg(getFloor())->getConditions();
    StarsMet met{};
    for (std::size_t i = 0; i < met.size(); ++i) met[i] = contains(metTypes, conditions[i].type);
    showStarConditions(*find("wt_conditions"), conditions, met);
}
