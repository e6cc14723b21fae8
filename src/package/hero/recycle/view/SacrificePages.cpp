/*
 * Two pages through which heroes or shards are picked and offered for sacrifice. Each page's
 * show() loads the list for a camp and drops the former choice, and the buttons then work on the
 * current choice. The hero page keeps its choice in the picker and the listed heroes in _heroes,
 * whose order must match the list's cells. The chip page keeps the chosen item's id, and its count
 * lives in a quantity picker that is tied both ways to the text box. Neither page removes anything
 * itself: they send requests to the recycle controller.
 */
#include "package/hero/recycle/view/SacrificePages.h"

#include "core/mvc/ViewKit.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/common/EmptyNotice.h"
#include "package/hero/recycle/HeroRecycleController.h"
#include "package/hero/recycle/HeroRecycleLists.h"
#include "package/hero/recycle/HeroRecycleScreens.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"
#include "platform/engine/Action.h"
#include "platform/qx/ProgressBar.h"

namespace {

constexpr TextId kChosenCount{912}, kListedCount{913};
constexpr TextId kNoHeroes{921}, kNoChips{922};
constexpr TextId kNobodyToSacrifice{902}, kFull{903}, kChooseToSacrifice{904}, kChooseToLook{905};
constexpr TextId kChooseChips{907}, kNotANumber{58083};

constexpr int kMostHeroes = 10;

constexpr auto kBurning = "E24123_QM", kSoul = "E24124_QM";
constexpr double kSoulFlight = 1;

void tell(TextId text) {
    TipsController::get().showTips(text);
}

// Sorts by a tuple, so each later key only breaks ties of the earlier ones. As false sorts before
// true, chips whose getChipItemIsCompose() holds lead; the minus puts quality 5 (-5) ahead of
// quality 4 (-4); getSort() then runs upwards.
ItemVos getChips(CAMP camp) {
    const BagModel& bag = BagController::get().getModel();
    ItemVos chips = camp == CAMP::Any ? bag.getBagItemListByType(ITEM_TYPE::CHIP)
                                      : bag.getAllBagItemBySubType(ITEM_TYPE::CHIP, static_cast<int>(camp));
    sortBy(chips, [](const Ref<ItemVo>& chip) {
        return std::tuple(!chip->getChipItemIsCompose(), -chip->getQuality(), chip->getSort());
    });
    return chips;
}

}  // namespace

void SacrificeHeroPage::setUp() {
    onClick("btn_putin", [this] { putIn(); });
    onClick("btn_onekey", [this] { sacrificeByOneKey(); });
    onClick("btn_look", [this] { sacrifice(true); });
    onClick("btn_sacrifice", [this] { sacrifice(false); });
}

void SacrificeHeroPage::show(CAMP camp) {
    // Set before the picker is shown, because showCounts(), its change callback, reads the size of
    // _heroes.
    _heroes = HeroRecycleLists::getToSacrifice(camp);
    _picker->show({.heroes = _heroes, .limit = kMostHeroes, .limitToast = kFull, .onChange = whileAlive([this] {
                                                                                     showCounts();
                                                                                 })});
    showEmptyNotice(*_list, _heroes.empty(), kNoHeroes);
}

// With _heroes empty too, getChosenCells() finds nothing, so the animations have no cells to run
// on after this.
void SacrificeHeroPage::clear() {
    _heroes.clear();
    _list->setItemCount(0);
}

void SacrificeHeroPage::showCounts() const {
    find<Label>("lab_listed")->setText(lang(kListedCount, _heroes.size()));
    find<Label>("lab_chosen")->setText(lang(kChosenCount, _picker->getChosen().size(), kMostHeroes));
}

// Tops up the player's own choice and does not replace it. The ids are collected in a copy and
// handed to the picker in one go.
void SacrificeHeroPage::putIn() {
    std::vector<HeroId> chosen = _picker->getChosen();
    if (chosen.size() >= kMostHeroes) return tell(kFull);
    const HeroList candidates = HeroRecycleLists::getCheapOnes(_heroes);
    for (const Ref<HeroVo>& hero : candidates) {
        // Checked before each insertion, since a candidate who is already chosen takes no new
        // place. With 8 chosen and four candidates, the first of them already among the 8, the
        // second and third make it 10 and the fourth ends the loop.
        if (chosen.size() >= kMostHeroes) break;
        insertUnique(chosen, hero->getId());
    }
    _picker->setChosen(std::move(chosen));
    if (candidates.empty()) tell(kNobodyToSacrifice);
}

// Serves both the look and the sacrifice button: they differ in the kind sent and in the toast for
// an empty choice. The false says that the ids are listed here, whereas the one-key request passes
// true and no ids.
void SacrificeHeroPage::sacrifice(bool isForLook) const {
    const std::vector<HeroId>& chosen = _picker->getChosen();
    if (chosen.empty()) return tell(isForLook ? kChooseToLook : kChooseToSacrifice);
    HeroRecycleController::get().CSSacrificeHeroShow(isForLook ? SacrificeKind::Forget : SacrificeKind::Sacrifice,
                                                     false, chosen);
}

// Ignores the picker and the camp shown: no hero ids go with the request. Where there is nobody to
// offer, the tips screen opens in its NoHeroes form and nothing is sent.
void SacrificeHeroPage::sacrificeByOneKey() const {
    if (HeroRecycleLists::hasAnyForOneKey())
        HeroRecycleController::get().CSSacrificeHeroShow(SacrificeKind::Sacrifice, true);
    else
        Game().UI.openUI(UI::HeroSacrificeTipsView, {.type = HeroSacrificeTipsArgs::Type::NoHeroes});
}

std::vector<Ref<Widget>> SacrificeHeroPage::getChosenCells() const {
    std::vector<Ref<Widget>> cells;
    for (int index = 0; index < std::ssize(_heroes); ++index)
        if (const Ref<Widget> cell = _list->getItem(index);
            cell && contains(_picker->getChosen(), _heroes[index]->getId()))
            cells.push_back(cell);
    return cells;
}

void SacrificeHeroPage::burnChosen() const {
    for (const Ref<Widget>& cell : getChosenCells()) Game().UIEffect.addSpineRo(*cell, kBurning);
}

void SacrificeHeroPage::sendSouls(Widget& sky, const Widget& altar) const {
    // The cells and the altar sit under other parents than the souls, so each centre goes through
    // screen coordinates into the space of the sky, where the souls are placed and moved.
    const auto placeOf = [&sky](const Widget& widget) {
        return sky.convertToNodeSpace(widget.getScreenRect().center());
    };
    for (const Ref<Widget>& cell : getChosenCells()) {
        const Ref<Widget> soul = sky.createChild("wt_soul");
        soul->setPosition(placeOf(*cell));
        Game().UIEffect.addSpineRo(*soul, kSoul, {.loop = true});
        // The effect loops so that it lasts for the whole flight, and the soul removes itself only
        // once the move has ended. Nothing else here takes it out of the sky.
        soul->runAction(act::sequence({act::moveTo(kSoulFlight, placeOf(altar)), act::removeSelf()}));
    }
}

void SacrificeChipPage::setUp() {
    onClick("btn_sacrifice", [this] { sacrifice(); });
    _input->setEventHandler(WidgetEvent::TextChanged, whileAlive([this] { onTyped(); }));
}

void SacrificeChipPage::show(CAMP camp) {
    // Comes before the list is filled, because fill() marks the row whose id equals _chosenTid.
    choose(nullptr);
    setItemsOrNotice(
        *_list, getChips(camp), [this](Widget& row, const Ref<ItemVo>& chip) { fill(row, chip); }, kNoChips,
        ScrollPosition::Reset);
}

void SacrificeChipPage::fill(Widget& row, const Ref<ItemVo>& chip) {
    const Amount needed = chip->getItemChipNeedNum();
    PropItem::createItem(row.find("wt_icon"), chip, {.isShowTips = false, .isShowNum = false, .fit = true});
    row.find<Label>("lab_count")->setText(fmt::format("{}/{}", chip->getNum(), needed));
    // The label shows the true number while the bar stops at full: 70 shards where 50 are needed
    // read "70/50", with the bar at 50 of 50.
    row.find<ProgressBar>("pb_count")
        ->setProgress(static_cast<double>(std::min(chip->getNum(), needed)), static_cast<double>(needed));
    row.find("img_select")->setVisible(chip->getTID() == _chosenTid);
    // Compares at the time of the click, not of the filling, so a second click on the chosen row
    // takes the choice back.
    row.setClickHandler(whileAlive([this, chip] { choose(chip->getTID() == _chosenTid ? nullptr : chip); }));
}

// Null means no choice: the id becomes 0, the input and the max button are disabled, and the count
// can only be 0.
void SacrificeChipPage::choose(const Ref<ItemVo>& chip) {
    _chosenTid = chip ? chip->getTID() : 0;
    _input->setEnabled(chip != nullptr);
    find("btn_max")->setEnabled(chip != nullptr);
    find("btn_max")->setGray(!chip);
    const Amount held = chip ? chip->getNum() : 0;
    // Starts at one shard, or at 0 if none is held: with 37 held the range is 0 to 37 and the
    // start 1. The callback writes each change of the count into the text box.
    _count->reset(
        {.least = 0, .most = held, .start = std::min<Amount>(held, 1), .onChange = whileAlive([this](Amount count) {
                                                                           _input->setText(toText(count));
                                                                       })});
    _list->refreshItems();
}

// Passes typed text to the count, whose own change callback writes the box. Text that is no
// integer sets the count to 0 and empties the box; a box that the player has emptied himself
// brings no toast.
void SacrificeChipPage::onTyped() {
    const std::string typed = _input->getText();
    if (const auto count = parseInteger(typed)) return _count->setCount(*count);
    _count->setCount(0);
    // Must follow setCount(0), whose callback may write a "0" into the box.
    _input->setText("");
    if (!typed.empty()) tell(kNotANumber);
}

void SacrificeChipPage::sacrifice() const {
    // A chosen chip with a count of 0 gets the same toast as no choice at all.
    if (_chosenTid == 0 || _count->getCount() == 0) return tell(kChooseChips);
    HeroRecycleController::get().CSSacrificeMaterialShow(_chosenTid, _count->getCount());
}
