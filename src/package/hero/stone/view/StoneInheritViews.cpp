/*
 * Lets the player replace a worn stone or pass one attribute of a bag stone on to it.
 * ZhenFaInheritView lists the candidates beside the worn stone; in Change mode it sends the chosen
 * one to be worn, in Inherit mode it opens ZhenFaInheritView2 with it. There the player picks one
 * roll on each side, and check() turns the pair and the material held into a verdict. confirm()
 * acts on that stored verdict, so whatever alters a choice or the bag has to run check() again.
 */
#include "package/hero/stone/view/StoneInheritViews.h"

#include "core/mvc/ViewKit.h"
#include "package/bag/BagController.h"
#include "package/common/CostLine.h"
#include "package/common/Holdings.h"
#include "package/hero/AttributeTables.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/hero/stone/HeroStoneController.h"
#include "package/hero/stone/HeroStoneTables.h"
#include "package/hero/stone/view/StonePages.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"
#include "platform/engine/Action.h"

namespace {

constexpr TextId kFight{12774};
constexpr TextId kWear{11116}, kPassOn{540039}, kChangeTitle{540041}, kInheritTitle{540040};
constexpr TextId kChooseToWear{540043}, kChooseSource{540042}, kNothingChosen{540044};
constexpr TextId kNoTarget{540045}, kNoSource{540046}, kDuplicateType{540032}, kShort{25187}, kNotHigher{540031};

constexpr int kMaterial = 906000;

HeroStoneController& stones() {
    return HeroStoneController::get();
}

bool isEmptySlot(const StoneAttrLine& line) {
    return line.type == 0;
}

/// A panel with the stone's icon, name, fight value and lock, over the ground of its quality.
void showStonePanel(const Widget& panel, const Ref<ItemVo>& stone) {
    // The icon opens no tips of its own and shows no number.
    PropItem::createItem(panel.find("wt_item"), stone, {.isShowTips = false, .isShowNum = false, .fit = true});
    showStoneName(*panel.find<Label>("lab_name"), *stone);
    panel.find<Label>("lab_fight")->setText(lang(kFight, stone->getFushiFight()));
    panel.find("img_ground")->setPicture(PathUtil::getPngPath(fmt::format("zhenfa_color_{}", stone->getQuality())));
    panel.find("img_lock")->setVisible(stone->isLock());
}

void showHeroLine(const BaseView& view, const HeroVo& hero) {
    view.find<Label>("lab_heroName")->setText(hero.getName());
    view.find<Label>("lab_job")->setText(HeroDefine::JOB_NAME(hero.getJob()));
    // Restacked once both texts are set, so that the row is laid out with them in place.
    view.find("wt_hero")->restack();
}

}  // namespace

void ZhenFaInheritView::bindAllEvents() {
    onClick("btn_right", &ZhenFaInheritView::confirm);
    // Takes the worn stone off the hero. The slot record's id serves as the hole number.
    onClick("btn_left", [this] {
        stones().reqUnloadStone(_args.heroVo->getId(), _args.stoneVo->getId());
        close();
    });
}

void ZhenFaInheritView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::updateItem, &ZhenFaInheritView::onStonesChanged);
}

void ZhenFaInheritView::deactive() {
    // Matches the addEventListener() in active(). The slot's record is shared and can outlive this
    // screen, so the listener must not stay on it.
    _args.stoneVo->removeEventListener(HeroStoneVo::ValueChange, *this);
}

void ZhenFaInheritView::active(const ZhenFaInheritArgs& args) {
    _args = args;
    _wornFight = args.stoneVo->getFushiFight();
    // A choice from an earlier opening must not carry over.
    _chosen = nullptr;
    args.stoneVo->addEventListener(HeroStoneVo::ValueChange, *this, &ZhenFaInheritView::onStonesChanged);
    find<Label>("lab_title")->setText(lang(isChange() ? kChangeTitle : kInheritTitle));
    find<Label>("lab_chooseTip")->setText(lang(isChange() ? kChooseToWear : kChooseSource));
    find<Button>("btn_right")->setText(lang(isChange() ? kWear : kPassOn));
    showHeroLine(*this, *args.heroVo);

    // Has to come before showStones() and the list, which both read _stones.
    _stones = getCandidates();
    showStones();
    _list->open(args.heroVo->getJob(),
                {.stones = _stones,
                 .onTap = whileAlive([this](const Ref<ItemVo>& stone) { choose(stone); }),
                 .onFill = [this](Widget& row, const ItemVo& stone) {
                     row.find("img_upArrow")->setVisible(stone.getFushiFight() > _wornFight);
                     // Compared by id and not by pointer, so the mark holds even if the list
                     // brings another record of the same stone.
                     row.find("img_choosed")->setVisible(_chosen && _chosen->getID() == stone.getID());
                 }});
}

/// To change, only stones of kinds that the other holes lack; the best values are sought among all kinds either way.
FushiList ZhenFaInheritView::getCandidates() const {
    FushiList list = getStonesBeside(*_args.stoneVo);
    // Any kind of stone may give an attribute, so the list stays whole.
    if (!isChange()) return list;
    std::vector<int> taken = _args.heroVo->getStoneTypeList();
    // The slot's own kind becomes free with the change. With kinds 1, 2 and 3 worn and the stone
    // of kind 2 being replaced, 1 and 3 remain taken, and bag stones of kind 2 or 4 are offered.
    std::erase(taken, _args.stoneVo->getStoneType());
    std::erase_if(list.stones, [&](const Ref<ItemVo>& stone) { return contains(taken, stone->getSubType()); });
    return list;
}

// Runs both for item updates and for a change of the slot's record, so the two panels and the list
// keep up with a finished inheritance.
void ZhenFaInheritView::onStonesChanged() {
    // A stone that has passed an attribute on is used up.
    if (_chosen && !BagController::get().getModel().getBagItemVoById(_chosen->getID())) _chosen = nullptr;
    _stones = getCandidates();
    showStones();
    _list->refresh(_stones);
}

void ZhenFaInheritView::showStones() const {
    const auto showAttrs = [](const Widget& panel, const Ref<ItemVo>& stone, const StoneAttrLines& rolled) {
        showStonePanel(panel, stone);
        panel.find<List>("pgv_attrs")->setItems(addRange(getFixedLines(*stone), rolled), &showStoneAttr);
    };
    const Ref<ItemVo> worn = _args.stoneVo->converToItemVo();
    // bestTypes is keyed by stone id; the worn stone, which is not in the bag, has the special key
    // wornStone().
    StoneAttrLines wornLines = getRolledLines(*worn, getOr(_stones.bestTypes, FushiList::wornStone()));
    // Blank rolls are hidden for a change but kept for an inheritance, where a blank one can
    // receive the attribute.
    if (isChange()) std::erase_if(wornLines, &isEmptySlot);
    showAttrs(*find("wt_left"), worn, wornLines);

    find("wt_right")->setVisible(_chosen != nullptr);
    find("lab_chooseTip")->setVisible(!_chosen);
    find("btn_right")->setGray(!_chosen);
    // Everything below reads _chosen, so an empty choice ends here with the hint shown and the
    // button grey.
    if (!_chosen) return;
    StoneAttrLines lines = getRolledLines(*_chosen, getOr(_stones.bestTypes, _chosen->getID()));
    std::erase_if(lines, &isEmptySlot);
    showAttrs(*find("wt_right"), _chosen, lines);
}

void ZhenFaInheritView::choose(const Ref<ItemVo>& stone) {
    _chosen = stone;
    showStones();
    // The refresh moves the mark of the chosen row.
    _list->refresh(_stones);
}

void ZhenFaInheritView::confirm() {
    if (!_chosen) return TipsController::get().showTips(kNothingChosen);
    if (!isChange()) {
        // This screen stays open underneath; once the source stone is used up, onStonesChanged()
        // drops it from the choice.
        Game().UI.openUI(UI::ZhenFaInheritView2, {_args.stoneVo, _args.heroVo, _chosen});
        return;
    }
    stones().reqWearStone(_args.heroVo->getId(), _args.stoneVo->getId(), _chosen->getID());
    close();
}

void ZhenFaInheritView2::bindAllEvents() {
    onClick("btn_ok", &ZhenFaInheritView2::confirm);
    onClick("btn_getItem", [] { PropsController::get().openProItemSourceView({.tid = kMaterial}); });
}

void ZhenFaInheritView2::addAllGlobalEventHandler() {
    // Material gained while the screen is open can lift a shortage, so the verdict is worked out
    // again.
    addGlobalEventHandler(Event::bagUpdate, &ZhenFaInheritView2::check);
}

void ZhenFaInheritView2::active(const StoneInheritArgs& args) {
    _args = args;
    showHeroLine(*this, *args.heroVo);
    find("img_costIcon")->setPicture(itemIconPath(kMaterial));

    const Ref<ItemVo> worn = args.stoneVo->converToItemVo();
    const auto best = getStonesBeside(*args.stoneVo).bestTypes;
    // A whole new Side also clears the choice of an earlier opening. Blank rolls stay in, as they
    // can be filled.
    _worn = {getRolledLines(*worn, getOr(best, FushiList::wornStone()))};
    _worn.chooseWeakest();
    _source = {getRolledLines(*args.source, getOr(best, args.source->getID()))};
    // A blank roll has nothing to give. Removed before any choice is made, because choices are
    // indexes into this list.
    std::erase_if(_source.lines, &isEmptySlot);
    showStonePanel(*find("wt_left"), worn);
    showStonePanel(*find("wt_right"), args.source);
    showAttrs("wt_left.pgv_attrs", _worn);
    showAttrs("wt_right.pgv_attrs", _source);
    pulseHint(1);
    // Comes last, since it judges the two sides set above and fills in the cost.
    check();
}

// The row handlers keep `list` as a view and `side` by reference, so pass a string literal and one
// of this view's own members.
void ZhenFaInheritView2::showAttrs(std::string_view list, Side& side) {
    find<List>(list)->setItems(side.lines, [this, list, &side](Widget& row, const StoneAttrLine& line, int index) {
        showStoneAttr(row, line);
        row.find("img_selected")->setVisible(side.chosen == index);
        onClick(row, [this, list, &side, index] {
            side.chosen = index;
            // The hint asks for a source attribute, so it goes once there is one.
            if (_source.chosen) find("img_rightTip")->setVisible(false);
            // Draws the list again to move the mark to the tapped row.
            showAttrs(list, side);
            check();
        });
    });
}

// Preselects the roll that is worth least. Meant for a fresh Side: with a choice already made,
// `least` would start at 0 and no positive score could win.
void ZhenFaInheritView2::Side::chooseWeakest() {
    Amount least = 0;
    for (int index = 0; index < std::ssize(lines); ++index) {
        const Amount score = AttributeRules::getStoneScore({{lines[index].type, lines[index].value}});
        // The first roll is taken whatever its score, and a tie keeps the earlier one: scores of
        // 30, 10 and 10 choose index 1. An empty list leaves nothing chosen.
        if (chosen && score >= least) continue;
        chosen = index;
        least = score;
    }
}

void ZhenFaInheritView2::check() {
    _verdict = judgePair();
    const Amount held = Holdings::count(kMaterial);
    const std::optional<Amount> needed = getMaterialCount();
    const bool isShort = needed && held < *needed;
    // With 3 held and 5 needed this shows 3/5 in dark red. Without a chosen source, or a cost for
    // its colour, just the number held appears.
    find<Label>("lab_costNum")->setText(needed ? fmt::format("{}/{}", held, *needed) : toText(held));
    find<Label>("lab_costNum")->setTextColor(isShort ? ColorUtil::DARK_RED : ColorUtil::WHITE);
    // Placed after judgePair() so that a shortage outranks its verdict. NoSource cannot be hidden
    // by it, as no source means no cost.
    if (isShort) _verdict = Verdict::ShortOfMaterial;
}

// Say the worn stone has type 1 at 10 and type 2 at 20, and type 1 is to be replaced. A source of
// type 1 at 12 is Valid and at 10 is NotHigher, type 2 is a DuplicateType, and type 3 is Valid at
// any value.
ZhenFaInheritView2::Verdict ZhenFaInheritView2::judgePair() const {
    const StoneAttrLine *target = _worn.getChosen(), *source = _source.getChosen();
    if (!target) return Verdict::NoTarget;
    if (!source) return Verdict::NoSource;
    if (target->type == source->type) return source->value > target->value ? Verdict::Valid : Verdict::NotHigher;
    // The target's own type differs from the source here, so a match means another roll of the
    // worn stone already has that type.
    return findBy(_worn.lines, &StoneAttrLine::type, source->type) ? Verdict::DuplicateType : Verdict::Valid;
}

std::optional<Amount> ZhenFaInheritView2::getMaterialCount() const {
    std::optional<Amount> count;
    const StoneAttrLine* source = _source.getChosen();
    if (!source) return count;
    // The last entry of a colour counts.
    for (const StoneInheritCostCfg& cost : ConfigManager::getSystemParam(kStoneInheritCosts))
        if (cost.color == source->color) count = cost.count;
    return count;
}

/// The seconds of a breath are divided by `speed`.
void ZhenFaInheritView2::pulseHint(double speed) {
    const Ref<Widget> hint = find("img_rightTip");
    hint->setVisible(true);
    // A pulse may still be running when confirm() asks for a faster one; it is stopped and the
    // scale put back to 1 so that the new one starts evenly.
    hint->stopAllActions();
    hint->setScale(1);
    // At speed 1 a breath takes 1.2 + 0.1 + 1 = 2.3 seconds, at speed 5 it takes 0.46.
    hint->runAction(act::repeatForever(
        act::sequence(act::scaleTo(1.2 / speed, 1.04), act::delay(0.1 / speed), act::scaleTo(1 / speed, 1))));
}

void ZhenFaInheritView2::confirm() {
    TipsController& tips = TipsController::get();
    switch (_verdict) {
        case Verdict::NoTarget: return tips.showTips(kNoTarget);
        // Besides the message, the hint beats five times as fast to draw the eye to the missing
        // choice.
        case Verdict::NoSource: pulseHint(5); return tips.showTips(kNoSource);
        case Verdict::DuplicateType: return tips.showTips(kDuplicateType);
        case Verdict::NotHigher: return tips.showTips(kNotHigher);
        case Verdict::ShortOfMaterial: return tips.showTips(kShort);
        case Verdict::Valid: break;
    }
    // Reached with Valid alone, which judgePair() gives only when both sides have a choice, so
    // getChosen() is not null here. The rolls are named by attribute type, not by index.
    stones().reqZhenFaInherit(_args.heroVo->getId(), _args.stoneVo->getId(), _worn.getChosen()->type,
                              _args.source->getID(), _source.getChosen()->type);
    close();
}
