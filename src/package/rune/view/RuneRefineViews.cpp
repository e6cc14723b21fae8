/*
 * Raises a chosen rune level by level against a price, with a second screen to pick that rune.
 * Choices and answers end in redraw(), which derives product, glow, lines and price from _rune and
 * _steps; without a rune, the default steps serve as a preview. A press runs through refine(), on
 * the first level a question, and then request(). The answer comes back as an event to
 * onRefined(), which reads the rune anew from the bag model. The picking screen keeps its mark in
 * its own copy of the arguments and reports it on confirmation.
 */
#include "package/rune/view/RuneRefineViews.h"

#include "core/CoreEvents.h"
#include "core/mvc/ViewKit.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/common/EmptyNotice.h"
#include "package/common/HelpButton.h"
#include "package/hero/Roster.h"
#include "package/hero/detail/HeroDetailController.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"
#include "package/rune/RuneController.h"
#include "package/rune/RuneEvents.h"
#include "package/rune/model/RuneDefine.h"
#include "package/rune/view/RuneRows.h"
#include "package/tips/TipsController.h"
#include "platform/qx/Checkbox.h"
#include "platform/qx/StatePicture.h"

namespace {

constexpr TextId kHelp{12797}, kAskToRefine{12798}, kChooseFirst{12802}, kShortOf{12803}, kNoRune{12805};

constexpr auto kFire = "RuneRefine_1", kGlow = "RuneRefine_2", kFlash = "RuneRefine_3";
/// By refine level, from 1.
constexpr std::array kGlowActions{"action", "action2"};
constexpr Color kReached = Color::hex(0x67de45), kAhead = Color::hex(0xbfb299);
constexpr int kReachedFace = 0, kAheadFace = 1;

const RuneModel& runes() {
    return RuneController::get().getModel();
}

void openTipsWithButton(const ItemCount& entry) {
    TipsController::get().openItemTips(
        entry.tid, {.isShowBtn = true, .itemVo = PropsController::createBaseItemVo({entry.tid, 1})});
}

void tellShortage(const ItemCount& entry) {
    TipsController::get().showTips(kShortOf, ConfigManager::getItemConfig(entry.tid)->name);
}

/// Worn ones that can be refined in place, then those in the bag.
std::vector<RuneAndWearer> findRefinableRunes() {
    std::vector<RuneAndWearer> found;
    for (const Ref<HeroVo>& hero : roster().getAllHeroes())
        for (const int slot : HeroDefine::kRuneSlots)
            if (const Ref<ItemVo> rune = hero->getRuneVoByPos(slot);
                rune && rune->getTID() == RuneDefine::kRefinableWhileWorn)
                found.push_back({rune, hero, slot});
    // The bag is searched once for each refinable item id, so its runes come grouped in the order
    // of that list. Their entries carry no hero, which request() later reads as lying in the bag.
    for (const int tid : runes().getRefinableRunes())
        for (const Ref<ItemVo>& rune : BagController::get().getModel().getBagItemsByTID(tid)) found.push_back({rune});
    return found;
}

}  // namespace

std::string RuneRefineView::getPanelBg() const {
    return PathUtil::getJpgPath("rune_refine_bg");
}

void RuneRefineView::bindAllEvents() {
    onClick("btn_skill", [] { HeroDetailController::get().openTalentListView(); });
    onClick("btn_left", &RuneRefineView::openRuneChooser);
    onClick("btn_right", &RuneRefineView::openProductTips);
    onClick("btn_refine", &RuneRefineView::refine);
    bindHelpButton(find("btn_tip"), kHelp);
}

void RuneRefineView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::Rune_Refine_Succ, &RuneRefineView::onRefined);
    addGlobalEventHandler(Event::UI_CLOSE, &RuneRefineView::onScreenClosed);
}

void RuneRefineView::setUp() {
    // redraw() uses _cost without a check, so the slot has to exist before active() first draws
    // the screen.
    _cost = CostSlot::create(
        find("wt_cost"),
        {.shortEntry = ShortEntry::Last, .onShort = detached(&tellShortage), .onTap = detached(&openTipsWithButton)});
}

void RuneRefineView::active(const RuneAndWearer& entry) {
    Game().UIEffect.addSpineRo(*find("img_bg"), kFire, {.action = "action1", .offset = {0, 100}, .loop = true});
    // The default steps must be in place before choose(), because redraw() replaces _steps only
    // when there is a rune. An entry without one would otherwise show the steps left from before.
    _steps = runes().getDefaultRuneRefine();
    choose(entry);
}

void RuneRefineView::deactive() {
    // With the flag cleared, tips that close later flash no line. The effects are removed from the
    // same widgets and under the same keys with which they were added.
    _isCelebrating = false;
    for (const auto effect : {kFire, kGlow}) Game().UIEffect.removeSpine(*find("img_bg"), effect);
    for (const Ref<Widget>& line : _lines) Game().UIEffect.removeSpine(*line, kFlash);
}

void RuneRefineView::choose(const RuneAndWearer& entry) {
    _entry = entry;
    _rune = entry.itemVo;
    redraw();
}

// The steps come first, since the product, the lines and getNextStep() all read them. The product
// is taken from the first step, and an empty list of steps gives none. Without a next step the
// price is empty and "lab_max" appears.
void RuneRefineView::redraw() {
    if (_rune) _steps = runes().getRuneRefine(_rune->getTID());
    _product = _steps.empty() ? nullptr : PropsController::createBaseItemVo({_steps.front()->plus_item_tid, 1});
    showSlots();
    showGlow();
    showLines();
    const RunePlusCfg* next = getNextStep();
    _cost->show(next ? next->cost : ItemCounts());
    find("lab_max")->setVisible(!next);
}

// Zero stands both for no rune and for one that has not been refined yet; callers that must tell
// them apart check _rune.
int RuneRefineView::getLevel() const {
    return _rune ? runeInfoOf(*_rune).plus_lvl : 0;
}

const RunePlusCfg* RuneRefineView::getNextStep() const {
    // Steps count from index 0, so the present level is also the index of the next step. With
    // three steps, level 1 finds _steps[1], the second one, while level 3 is past the end and
    // gives null.
    const ConfigRow<RunePlusCfg>* step = tryAt(_steps, getLevel());
    return step ? step->get() : nullptr;
}

void RuneRefineView::showSlots() {
    const auto show = [](const Ref<Widget>& slot, const Ref<ItemVo>& item) {
        slot->setVisible(static_cast<bool>(item));
        if (item)
            PropItem::createItem(slot, item, {.isShowTips = false, .isShowNum = false, .fit = true})
                .setBgVisible(false);
    };
    find("img_empty")->setVisible(!_rune);
    show(find("btn_left")->find("wt_icon"), _rune);
    show(find("btn_right")->find("wt_icon"), _product);
}

void RuneRefineView::showGlow() {
    Widget& ground = *find("img_bg");
    // Level 1 takes the action at index 0 and level 2 the one at index 1. Level 0 asks for index
    // -1 and level 3 for index 2; neither exists, so the glow is removed, which also clears the
    // one of a rune shown before.
    if (const auto* action = tryAt(kGlowActions, getLevel() - 1LL))
        Game().UIEffect.addSpineRo(ground, kGlow, {.action = *action, .offset = {0, 88}, .loop = true});
    else
        Game().UIEffect.removeSpine(ground, kGlow);
}

void RuneRefineView::showLines() {
    for (int level = 1; const Ref<Widget>& line : _lines) {
        const ConfigRow<RunePlusCfg>* step = tryAt(_steps, level - 1);
        // Levels count from 1 while steps count from 0. At level 1, the first line compares 1 <= 1
        // and is reached, the second 2 <= 1 and lies ahead. The increment stands before the
        // continue, so a line without a step is counted too.
        const bool isReached = level++ <= getLevel();
        line->setVisible(step != nullptr);
        if (!step) continue;
        line->find<StatePicture>("simg_state")->setState(isReached ? kReachedFace : kAheadFace);
        const auto text = line->find<Label>("lab_des");
        text->setText(lang((*step)->res));
        text->setTextColor(isReached ? kReached : kAhead);
    }
    // Restacking waits until the visibility and text of the lines are settled, as both affect the
    // layout.
    find("wt_lines")->restack(Fit::Ancestors);
}

void RuneRefineView::openRuneChooser() {
    // The callback captures this and runs later from another screen, hence whileAlive. The chooser
    // starts with _entry marked.
    RuneController::get().openRuneRefineSelectView(
        {_entry, whileAlive([this](const RuneAndWearer& entry) { choose(entry); })});
}

void RuneRefineView::openProductTips() {
    // A chosen rune opens the comparison; without one, the tips show what the default steps lead
    // to.
    if (_rune) return RuneController::get().openRuneDiffTipView(_rune);
    if (_product) TipsController::get().openItemTips(_product->getTID(), {.itemVo = _product});
}

// A rune, a next step and a successful pay() are needed before anything is asked or sent. Only the
// first refinement, from level 0, asks for confirmation; from level 1 on the request goes out at
// once.
void RuneRefineView::refine() {
    if (!_rune) return TipsController::get().showTips(kChooseFirst);
    if (!getNextStep() || !_cost->pay()) return;
    if (getLevel() > 0) return request();
    TipsController::get().openCustomTipsMessageView(lang(kAskToRefine), whileAlive([this] { request(); }));
}

void RuneRefineView::request() {
    // The confirmation may come after the choice has changed, so the rune is checked again here.
    // Nothing is sent if begin() refuses.
    if (!_rune || !_refining.begin(find("btn_refine"))) return;
    const bool isWorn = static_cast<bool>(_entry.heroVo);
    // A worn rune is addressed by WAREHOUSE and its hero's id, one in the bag by BAG and a default
    // id.
    RuneController::get().reqRunePlus(isWorn ? BAG_TYPE::WAREHOUSE : BAG_TYPE::BAG, _rune->getID(),
                                      isWorn ? _entry.heroVo->getId() : HeroId());
}

void RuneRefineView::onRefined(const RuneRefined& refined) {
    _refining.end();
    if (!_rune) return redraw();
    // The lookup by id in the answer's package replaces the old record. A level above 0 means that
    // the rune goes on, so the comparison opens. Level 0 means that it turned into another rune,
    // or that the lookup found none, which getLevel() also counts as 0; the screen then presents
    // what it found and returns to the default steps.
    _rune = BagController::get().getModel().getItemVoById(refined.package_type, _rune->getID());
    if (getLevel() > 0) {
        _isCelebrating = true;
        RuneController::get().openRuneDiffTipView(_rune);
    } else {
        if (_rune) presentRune(*_rune);
        _rune = nullptr;
        _steps = runes().getDefaultRuneRefine();
    }
    redraw();
}

void RuneRefineView::onScreenClosed(const UIChange& change) {
    // The name is tested first, so other screens that close leave the flag alone. The exchange
    // clears it, so one refinement gives one flash, and tips opened by hand give none.
    if (change.name == UI::RuneDiffTipsView && std::exchange(_isCelebrating, false)) flashLine();
}

void RuneRefineView::flashLine() {
    const Ref<Widget>* line = tryAt(_lines, getLevel() - 1LL);
    if (!line) return;
    // A flash that is still running is removed first, so the new one starts from its beginning.
    // The offset depends on the line's height: 60 gives 4 - 30 = -26.
    Game().UIEffect.removeSpine(**line, kFlash);
    const Ref<SpineWidget> flash =
        Game().UIEffect.addSpineRo(**line, kFlash, {.action = "action1", .offset = {0, 4 - (*line)->getHeight() / 2}});
    // The flash destroys itself after one loop. Its handler is bound to the flash's own life,
    // because deactive() or a further flash may remove it earlier.
    flash->animation->registerOneLoopCompleteHandler(flash->whileAlive([&flash = *flash] { flash.destroy(); }));
}

void RuneRefineSelectView::bindAllEvents() {
    onClick("btn_sure", [this] {
        // The arguments are copied first, since close() may end this view and _args with it. An
        // empty choice is reported as well and leaves the caller without a rune.
        const RuneSelectArgs choice = _args;
        close();
        choice.callBack(choice.selectItemVo);
    });
}

void RuneRefineSelectView::active(const RuneSelectArgs& args) {
    _args = args;
    setItemsOrNotice(
        *_runes, findRefinableRunes(),
        [this](Widget& cell, const RuneAndWearer& entry) {
            showRuneIcon(cell.find("wt_icon"), entry.itemVo, detached([entry] {
                             RuneController::get().openRuneTips({.id = entry.itemVo->getID(),
                                                                 .vo = entry.heroVo,
                                                                 .runeVo = entry.itemVo,
                                                                 .slot = entry.slot,
                                                                 .showUseHeroName = true});
                         }));
            const bool isChosen = entry.itemVo == _args.selectItemVo.itemVo;
            cell.find("img_select")->setVisible(isChosen);
            cell.find<Checkbox>("cb1")->setChecked(isChosen);
            onClick(cell.find("cb1"), [this, entry] { toggle(entry); });
        },
        kNoRune, ScrollPosition::Reset);
}

// Pressing the marked rune clears the choice and pressing another replaces it, so one at most is
// chosen. The cells draw their marks from _args when they are filled, which is why the list must
// be refreshed after the change.
void RuneRefineSelectView::toggle(const RuneAndWearer& entry) {
    _args.selectItemVo = entry.itemVo == _args.selectItemVo.itemVo ? RuneAndWearer() : entry;
    _runes->refreshItems();
}
