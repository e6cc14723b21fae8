/*
 * Builds the cards of a war flag and of a totem, row by row, each time they are activated. The
 * flag card keeps the item and its FlagVo as members, which active must set before the add methods
 * read them. Its buttons hand over to the companion controller or another screen, and most of them
 * then close the card. The totem card keeps no totem: it fills its rows from the argument and then
 * adapts the effect texts to its dark ground.
 */
#include "package/hero/companion/view/AddOnTipsViews.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/chat/ChatUtil.h"
#include "package/hero/HeroController.h"
#include "package/hero/Roster.h"
#include "package/hero/companion/HeroCompanionController.h"
#include "package/hero/companion/model/vo/FlagVo.h"
#include "package/hero/companion/model/vo/TotemVo.h"
#include "package/hero/companion/view/AddOnRows.h"
#include "package/props/model/vo/ItemVo.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"

namespace {

// Texts of the flag card: the notice of a flag without slots, the two closing remarks and the
// addition to a doubled season.
constexpr TextId kNothingToRecast{540214}, kAboutNationAttrs{540225}, kDoubled{540207}, kLentFlag{602265};

constexpr Color kClosed = ColorUtil::GRAY6, kSeason = Color::hex(0xf1e6d1);
constexpr TotemEffectColors kEffectColors{.reached = Color::hex(0x80caff), .waiting = kClosed, .next = {}};
constexpr int kTotemBanner = 2;

constexpr double kEntranceTime = 0.1, kEntranceScale = 3;

HeroCompanionController& companions() {
    return HeroCompanionController::get();
}

std::string bannerOf(int quality) {
    return fmt::format("tips_{}.png", quality);
}

}  // namespace

// An item that is missing or is no flag closes the card before anything is built. Otherwise the
// old rows are cleared first, and fit comes last, when all rows are in place.
void FlagTipsView::active(const FlagTipsArgs& args) {
    _item = args.itemVo;
    _flag = _item ? _item->getFlagVo() : nullptr;
    if (!_flag) return close();
    _card.clear();
    addTitle();
    addSeason();
    showAddOnAttrs(*_card.add("item_attrs"), _flag->getFixAttrList());
    _card.addLine();
    addSlots();
    _card.addLine();
    // The remark for the sworn stage takes the place of the buttons even if isShowBtn is set. The
    // remark below depends on isShowBtn alone, so a card can end with both texts.
    if (args.isSwornStage)
        _card.addText(lang(kLentFlag));
    else if (args.isShowBtn)
        addActions();
    if (!args.isShowBtn) _card.addText(lang(kAboutNationAttrs));
    _card.fit();
}

void FlagTipsView::addTitle() {
    const int quality = _item->getColor();
    const Ref<Widget> head = addHead(_item);
    head->find<Label>("lab_lv")->setText(_flag->getIsVirtual() ? "" : fmt::format("+{}", _flag->getLv()));

    const Ref<Widget> range = head->find("btn_preView"), top = head->find("btn_topPreview");
    range->setVisible(getFlagSlotCount(*_item) > 0);
    // The anchor is bound to the widget itself, since the local Ref is gone by the time the button
    // is pressed.
    onClick(range, [this, &anchor = *range] { openFlagRangeTips(*_flag, anchor); });
    onClick(head->find("btn_attr"), [this] { companions().openFlagAttrTipsView(_flag->getAttrDic()); });
    // Offered just for a red flag at level 0; the values come from getTopAttrDic and are opened as
    // totals.
    top->setVisible(_flag->getIsVirtual() && quality == ITEM_COLOR_TYPE::RED);
    onClick(top, [this] { Game().UI.openUI(UI::FlagAttrTipsView, {_flag->getTopAttrDic(), true}); });
    UIUtil::playNodePSOAction(top, kEntranceTime, {.toScale = 1, .fromScale = kEntranceScale});
    head->restack();
}

void FlagTipsView::addSeason() {
    // Season 0 means that the flag belongs to none, so the row is left out.
    if (_flag->getSeason() == 0) return;
    const bool isDoubled = _flag->getDoubleIsActive();
    const Ref<RichLabel> season = _card.addText(_flag->getDes() + (isDoubled ? lang(kDoubled) : ""));
    season->setTextColor(isDoubled ? ColorUtil::DARK_GREEN : kSeason);
}

// A flag of quality 4 gets lines for slots 1 to 3, open or not. One without slots gets a single
// row that says so.
void FlagTipsView::addSlots() {
    const int slots = getFlagSlotCount(*_item);
    if (slots == 0) _card.add("item_empty");
    for (int slot = 1; slot <= slots; ++slot)
        showFlagSlot(*_card.add("item_slot"), *_flag, slot, ColorUtil::DARK_GREEN, kClosed);
}

// The action runs before close, and it is copied into the handler. The actions passed in hold
// their own item, id or wearer by value, so they don't read the card's members.
template <class Action>
void FlagTipsView::showAction(const Widget& actions, std::string_view button, bool isShown, Action action) {
    actions.find(button)->setVisible(isShown);
    onClick(actions.find(button), [this, action] {
        action();
        close();
    });
}

// The wearer's presence in the roster decides about changing and taking off, the item's id about
// selling and putting on. The layout is restacked at the end, after the visibility of the buttons
// is settled.
void FlagTipsView::addActions() {
    const Ref<Widget> actions = _card.add("item_actions");
    const HeroId wearer = _flag->getHeroId();
    const bool isWorn = findHero(wearer) != nullptr;
    const ItemId id = _item->getID();
    const bool isInBag = static_cast<bool>(id);

    showAction(*actions, "btn_levup", true, [item = _item] { companions().openFlagUpView(item); });
    UIUtil::setRedDocVisible(actions->find("btn_levup"), _flag->isLvupMaterialEnough(), {.scale = 0.8});
    // Bound without showAction, because recast leaves the card open when there is nothing to
    // recast.
    onClick(actions->find("btn_wash"), &FlagTipsView::recast);
    showAction(*actions, "btn_change", isWorn, [wearer] { companions().openFlagListView(wearer); });
    // Taking off uses the same request as putting on, with an empty item id.
    showAction(*actions, "btn_putdown", isWorn, [wearer] { companions().reqFlagPuton(wearer, FlagVo::getPos(), {}); });
    showAction(*actions, "btn_sell", isInBag, [id] { companions().reqFlagSellPreview(id); });
    showAction(*actions, "btn_puton", isInBag, [] { HeroController::get().openHeroBagView(); });
    actions->restack(Fit::Self);
}

void FlagTipsView::recast() {
    if (getFlagSlotCount(*_item) == 0) return TipsController::get().showTips(kNothingToRecast);
    companions().openFlagWashView(_item);
    close();
}

void TotemTipsView::active(const Ref<TotemVo>& totem) {
    _card.clear();
    const Ref<Widget> head = _card.add("item_head");
    // Step 1 takes the banner tips_3.png, step 3 takes tips_5.png.
    head->find("img_banner")->setPicture(bannerOf(totem->getStep() + kTotemBanner));
    head->find<Label>("lab_name")->setText(totem->getName());
    showTotemStepOnDark(*head->find<Label>("lab_step"), totem->getStep());
    showTotemIcon(*head->find("wt_icon"), *totem);
    showAddOnAttrs(*_card.add("item_attrs"), totem->getAttrList());
    _card.addLine();
    std::vector<Ref<Widget>> effects;
    for (int step = 1; step <= TotemVo::kTopStep; ++step) effects.push_back(_card.add("item_effect"));
    showTotemEffects(effects, *totem, kEffectColors);
    // Has to follow showTotemEffects, which writes the texts that are read back and converted
    // here.
    for (const Ref<Widget>& line : effects) {
        const auto effect = line->find<RichLabel>("rlab_text");
        effect->setText(ChatUtil::forDarkGround(effect->getText()));
    }
    _card.fit();
}
