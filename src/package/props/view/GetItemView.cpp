/*
 * Shows the rewards just received, heroes first and then items, and offers to repeat the draw that
 * gave them. `active` filters the arguments into `_args` and looks up `_draw`; both then steer the
 * cells, the buttons and the ways to close. The list is filled at once or, after a tenfold stone
 * draw, halfway through an animation. If a guide is waiting at this point, a tap on the close hint
 * moves it on before the view closes.
 */
#include "package/props/view/GetItemView.h"

#include "core/CoreEvents.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/activity/timegift/ActivityTimeGiftController.h"
#include "package/common/KnownRows.h"
#include "package/guide/GuideController.h"
#include "package/guide/GuideEvents.h"
#include "package/guide/model/GuideModel.h"
#include "package/hero/HeroTables.h"
#include "package/onhook/OnHookScreens.h"
#include "package/props/ItemSources.h"
#include "package/props/PropsController.h"
#include "package/props/PropsEvents.h"
#include "package/props/RepeatableDraws.h"
#include "package/props/view/PropHero.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"
#include "platform/engine/Action.h"

namespace {

constexpr TextId kHolyEquipReturned{608758};
// The last popping cell is an index, so up to four cells pop in.
constexpr int kColumns = 3, kLastPoppingCell = 3;

constexpr std::array kGuidesEndingInAward{GuideId::FirstPassAward, GuideId::BagGuide, GuideId::ElfShop,
                                          GuideId::LoginForSevenDay, GuideId::Welfare};
constexpr int kHolyArmAwardStep = 3, kShopAwardStep = 4, kWelfareAwardStep = 4;

}  // namespace

void GetItemView::bindAllEvents() {
    onClick("btn_left", [this] {
        fireGlobalEvent(Event::Get_Item_Close);
        close();
    });
    // The draw is started before the view closes, and no `Get_Item_Close` is fired, since that
    // event means leaving without drawing again.
    onClick("btn_right", [this] {
        if (_draw) _draw->again();
        close();
    });
}

// Listening for the close event covers every way in which this view closes, so no button has to
// offer the gift itself.
void GetItemView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UI_CLOSE, [](const UIChange& change) {
        if (change.name == UI::GetItemView) ActivityTimeGiftController::get().offerStarGift();
    });
}

// While a draw is on offer this does nothing; the two buttons close the view themselves.
void GetItemView::doPropClose() {
    if (!_draw) close();
}

// The arguments are copied because cells, and the delayed fill, read them after this call has
// returned.
void GetItemView::active(const GetItemViewArgs& args) {
    _args = args;
    // After a chip compound the template numbers in the award list are heroes, not items, so they
    // are checked against the hero table. Unknown entries are dropped here, before a cell would
    // need their rows.
    const auto areKnown = args.sourceType == ITEM_SOURCE_TYPE::SOURCE_CHIP_COMPOUND ? &isKnownHero : &isKnownItem;
    _args.awardList = filtered(args.awardList, [=](const ServerItem& award) { return areKnown(award.tid); });
    _args.extras.heroList = knownHeroes(args.extras.heroList, &AwardedHero::hero_tid);
    _draw = findRepeatableDraw(args.sourceType);
    playTitle();
    if (args.sourceType == ITEM_CLIENT_SOURCE_TYPE::FUSHI_LOTTERY_TEM_TIMES && args.awardList.size() > 1)
        playGetAnimation();
    else
        fillList();
    showButtons();
    checkGuide();
    find<RichLabel>("rlab_titleDes")->setText(UIUtil::setRichTextCenter(args.extras.titleDes));
    _tips->setText(args.sourceType == ITEM_SOURCE_TYPE::SOURCE_HREO_GOD_EQUIP_CHANGE ? lang(kHolyEquipReturned) : "");
}

// The effect is created on the first opening and only replayed on later ones.
void GetItemView::playTitle() {
    if (!_title.empty()) return _title.back()->play(false);
    _title = addUITitleEffect2(*find("wt_titleNode"), "E10003_QM", Vec2{200, 50});
}

// The list is emptied so that no cells of an earlier opening show under the burst. If the burst
// lasts 2 seconds, the cells appear after 1.
void GetItemView::playGetAnimation() {
    _list->setItemCount(0);
    Widget& stage = *find("wt_effectNode");
    const auto burst = Game().UIEffect.addSpineRo(stage, "E24189_QM", {.offset = {0, -stage.getHeight()}});
    delayCallback(burst->animation->getDuration() / 2, &GetItemView::fillList);
}

// The close hint and the pair of buttons exclude each other.
void GetItemView::showButtons() {
    _closeHint->setVisible(!_draw);
    find("wt_buttons")->setVisible(_draw != nullptr);
    if (_draw) find<Button>("btn_right")->setText(lang(_draw->caption, _draw->draws));
}

// The list is made only as wide as its columns need: 2 rewards give 2 columns, 7 give 3, and none
// still gives 1. Columns and width are set before the rows are built.
void GetItemView::fillList() {
    const int count = static_cast<int>(_args.extras.heroList.size() + _args.awardList.size());
    const int columns = std::clamp(count, 1, kColumns);
    _list->setItemCount(0);
    _list->setColumns(columns);
    _list->setWidth(columns * _list->getItemTemplate()->getWidth());
    _list->setRows(
        count, [this](Widget& cell, int index) { fillCell(cell, index); }, ScrollPosition::Reset);
}

void GetItemView::fillCell(Widget& cell, int index) {
    const auto& heroes = _args.extras.heroList;
    // A cell may have shown something else before, so the name is hidden first and only an item's
    // award shows it again.
    const auto holder = cell.find("img5");
    holder->setTouchEnabled(true);
    cell.find("lab1")->setVisible(false);
    // Indexes run through the heroes first: with 2 heroes, index 2 is the first award.
    if (const AwardedHero* hero = tryAt(heroes, index))
        PropHero::createHead(holder, hero->hero_tid,
                             {.star = hero->hero_star, .lv = hero->hero_level, .fashionId = hero->fashion_id});
    else
        showAward(cell, at(_args.awardList, index - std::ssize(heroes)));
    popIn(cell, index);
}

void GetItemView::showAward(Widget& cell, const ServerItem& award) {
    const auto holder = cell.find("img5");
    PropCell::clear(holder);
    // Here the template is a hero, shown with its initial stars. The early return keeps it from
    // being looked up as an item, and its name stays hidden.
    if (_args.sourceType == ITEM_SOURCE_TYPE::SOURCE_CHIP_COMPOUND) {
        const int heroTid = award.tid;
        PropHero::createHead(holder, heroTid, {.star = ConfigManager::getHeroConfig(heroTid)->init_star});
        return onClick(holder, [heroTid] { TipsController::get().openHeroCompondView(heroTid); });
    }
    // Only a full record can fill in what a single piece carries, such as its lock or its
    // attributes.
    const auto item = award.rune_info ? PropsController::createServerItemVo(award)
                                      : PropsController::createBaseItemVo({award.tid, award.num});
    PropItem icon = PropItem::createItem(holder, item);
    if (item->isFuShiType()) icon.updateBagLvShow();

    const auto name = cell.find<Label>("lab1");
    name->setVisible(true);
    name->setTextColor(ITEM_COLOR_TEXT[item->getColor()]);
    UIUtil::itemNameToMinFontSize(*name, item->getName());
    name->setText(item->getName());
}

// The flag drops at the third index or the last cell, whichever comes first. With 10 rewards cells
// 0 to 3 pop in; with 2, cells 0 and 1. Cells filled later by scrolling then appear at their
// normal size.
void GetItemView::popIn(Widget& cell, int index) {
    if (!_popsIn) return;
    cell.setScale(1.5);
    cell.runAction(act::scaleTo(0.1, 1));
    _popsIn = index < std::min(kLastPoppingCell, _list->getItemCount() - 1);
}

// The hint is pointed at in two cases: one of the listed guides has reached its end, or the holy
// arm guide is at its award step, from which it goes on.
void GetItemView::checkGuide() {
    GuideController& guide = GuideController::get();
    const bool endsHere =
        std::ranges::any_of(kGuidesEndingInAward, [&](GuideId id) { return guide.isGuiding(id); }) && guide.isEnd();
    if (!endsHere && !guide.isAtStep(GuideId::HolyArm, kHolyArmAwardStep)) return;
    const Callback<> onTap = bind([this] {
        advanceGuide();
        close();
    });
    guide.pointAt(_closeHint, onTap);
}

// The steps are checked again because the guide may have moved between the pointing and the tap. A
// return here skips only the advance; the tap still closes the view. The holy arm guide continues
// through an event, while the shop guide is closed and the next one looked for.
void GetItemView::advanceGuide() {
    GuideController& guide = GuideController::get();
    if (guide.isGuiding(GuideId::HolyArm)) {
        if (guide.getCurStep() != kHolyArmAwardStep) return;
        guide.updateStepIndex();
        fireGlobalEvent(Event::GuideNextStep);
    } else if (guide.isGuiding(GuideId::ElfShop)) {
        if (guide.getCurStep() != kShopAwardStep) return;
        guide.updateStepIndex();
        guide.closeGuide();
        guide.checkNextGuide();
    } else if (guide.isGuiding(GuideId::Welfare)) {
        if (guide.getCurStep() != kWelfareAwardStep) return;
        guide.updateStepIndex();
        // The welfare guide hands over to the fight guide instead of closing here.
        guide.clickFightGuide();
    } else if (guide.getModel().isEnd()) {
        // This serves the listed guides without a branch of their own. The on-hook award view is
        // closed too, before the next guide is looked for.
        guide.updateStepIndex();
        Game().UI.closeUI(UI::OnHookAwardView);
        guide.closeGuide();
        guide.checkNextGuide();
    }
}
