/*
 * Draws a skin that is claimed as a whole, and the pieces of its picture that are claimed one by
 * one. Two answers feed the page: the info packet is kept in `_skin` and redraws everything, while
 * the award packet is only stored until a piece that is not yet earned is tapped. Texts and
 * pictures differ by activity and come from a table, looked up anew wherever they are needed.
 */
#include "package/activity/collection/view/ActivityHeroSkinView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/activity/collection/ActivityCollectionController.h"
#include "package/activity/collection/ActivityCollectionEvents.h"
#include "package/fashion/FashionController.h"
#include "package/fashion/FashionScreens.h"
#include "package/props/PropsController.h"
#include "package/task/TaskController.h"
#include "package/task/TaskScreens.h"
#include "platform/qx/ProgressBar.h"

using enum ITEM_AWARD_STATE;

namespace {

/// What tells the activities apart.
struct SkinLook {
    int activityId = 0;
    TextId description, progress, goal, skinButton, pieceAward, pieceTitle;
    const char* pictureSuffix = "";
};
constexpr SkinLook kLooks[] = {
    {658, TextId(614802), TextId(614803), TextId(614804), TextId(614807), TextId(614809), TextId(614810)},
    {678, TextId(617507), TextId(617508), TextId(617509), TextId(617512), TextId(617514), TextId(617515), "_678"},
};
constexpr TextId kSkinClaimed{614808};

// Pieces therefore start at award 1, which is their place plus one.
constexpr int kSkin = 0;
/// A piece that waits for its claim lies above the others.
constexpr int kOrder = 3, kClaimableOrder = 7;
constexpr Color kPieceOutline{0x30, 0x30, 0x30};

const SkinLook& lookOf(int activityId) {
    const SkinLook* look = findBy(kLooks, &SkinLook::activityId, activityId);
    // An activity that is not in the table takes the look of the first entry.
    return look ? *look : kLooks[0];
}

std::string figureOf(const SkinLook& look) {
    // Tests the first character of the suffix. With _678 the name becomes ActivityheroskinBG_678.
    return *look.pictureSuffix
               ? PathUtil::getActivityheroskinPNG(fmt::format("ActivityheroskinBG{}", look.pictureSuffix))
               : "hero_skin_2.png";
}

const char* pictureOf(ITEM_AWARD_STATE state) {
    return state == CanGet ? "btn_can_get" : state == Got ? "btn_got" : "btn_not_get";
}

}  // namespace

HallLook ActivityHeroSkinView::getLook() const {
    return {.background = PathUtil::getPngPath(fmt::format("txt_cn_action_hero_skin_{}", getActivityId()))};
}

void ActivityHeroSkinView::requestData() {
    ActivityPage::requestData();
    // The info packet does not say what the pieces bring, so that is asked for separately. The
    // answers may come in either order, since onPieceTap() copes with an empty `_awards`.
    ActivityCollectionController::get().reqHeroSkinAward(getActivityId());
}

void ActivityHeroSkinView::bindAllEvents() {
    onClick("btn_get", &ActivityHeroSkinView::onSkinTap);
    onClick("btn_skin_preview", [this] { FashionController::get().openFashionTipsView({.tid = _skin->skinTid}); });
    for (int place = 0; place < std::ssize(_pieces); ++place)
        onClick(_pieces[place], [this, place] { onPieceTap(place); });
}

void ActivityHeroSkinView::addAllGlobalEventHandler() {
    hear(Event::HeroSkinInfo, &ActivityHeroSkinView::redraw);
    // Stored without a redraw, as the contents are not shown before a tap.
    addGlobalEventHandler(Event::HeroSkinAward, [this](const SC_HERO_SKIN_AWARD& packet) { _awards = packet.awards; });
}

void ActivityHeroSkinView::setUp() {
    // The handlers of both buttons dereference `_skin`, which holds nothing before the first info
    // packet.
    needsData(find("btn_get"));
    needsData(find("btn_skin_preview"));
    const SkinLook& look = lookOf(getActivityId());
    find<Label>("rlbl_desc")->setText(lang(look.description));
    find("img_figure")->setPicture(figureOf(look));
    find("img_figure")->setVisible(false);
    for (const Ref<Widget>& piece : _pieces) {
        piece->find("img_get")->setVisible(false);
        piece->find<Label>("rlbl_content")->setOutline(kPieceOutline, 2);
    }
}

void ActivityHeroSkinView::redraw(const SC_HERO_SKIN_INFO& skin) {
    _skin = skin;
    showProgress();
    const auto isClaimed = [](const HeroSkinPiece& piece) { return piece.state == Got; };
    // Pieces are matched to widgets by position. A widget without an entry is left as it is.
    for (int place = 0; place < std::ssize(_pieces); ++place)
        if (const HeroSkinPiece* piece = tryAt(skin.pieces, place)) showPiece(place, *piece);
    // The full figure appears only when the skin and all of its pieces have been claimed, so the
    // last claim reveals it, whichever that is.
    find("img_figure")->setVisible(skin.getState == Got && std::ranges::all_of(skin.pieces, isClaimed));
}

void ActivityHeroSkinView::showProgress() {
    const SkinLook& look = lookOf(getActivityId());
    const bool isClaimed = _skin->getState == Got;
    const auto bar = find<ProgressBar>("pb_progress");
    const auto full = static_cast<double>(_skin->maxProgress);
    // The bar is capped, so 120 of 100 fills it, while the label below shows the count as it came.
    // Once the skin is claimed, the bar is full whatever the count.
    bar->setProgress(isClaimed ? full : static_cast<double>(std::min(_skin->curProgress, _skin->maxProgress)), full);
    find<Label>("lbl_progress")->setText(isClaimed ? "" : lang(look.progress, _skin->curProgress, _skin->maxProgress));
    find<Label>("lbl_desc2")->setText(lang(look.goal, _skin->maxProgress));

    const auto button = find<Button>("btn_get");
    button->setText(lang(isClaimed ? kSkinClaimed : look.skinButton));
    // The button stays enabled before the goal is reached, because a tap then shows where the skin
    // comes from.
    setWidgetEnabled(button, !isClaimed);
    UIUtil::setRedDocVisible(button, _skin->getState == CanGet);
}

void ActivityHeroSkinView::showPiece(int place, const HeroSkinPiece& piece) {
    const SkinLook& look = lookOf(getActivityId());
    const Ref<Widget> button = _pieces[place];
    // Pictures count from 1: a claimable piece at place 2 with the suffix _678 takes
    // btn_can_get3_678.png.
    button->find("imgBG")->setPicture(fmt::format("{}{}{}.png", pictureOf(piece.state), place + 1, look.pictureSuffix));
    button->find("img_get")->setVisible(piece.state == CanGet);
    button->find<Label>("rlbl_content")->setText(piece.state == NotGet ? lang(look.pieceTitle, piece.title) : "");
    // The place is added so that no two pieces of one state share an order: claimable at place 1
    // gives 8, any other at place 2 gives 5. Claimable pieces stay on top for places 0 to 3, where
    // the others reach at most 6.
    button->setZOrder((piece.state == CanGet ? kClaimableOrder : kOrder) + place);
}

void ActivityHeroSkinView::onSkinTap() const {
    // Once the skin has been claimed, neither case applies and a tap does nothing.
    if (_skin->getState == NotGet) return PropsController::get().openProItemSourceView({.tid = _skin->skinTid});
    if (_skin->getState == CanGet) claim(kSkin);
}

void ActivityHeroSkinView::onPieceTap(int place) const {
    // The pieces are not marked with needsData() as the two buttons are, so a tap before the first
    // packet has to be caught here.
    const HeroSkinPiece* piece = _skin ? tryAt(_skin->pieces, place) : nullptr;
    if (!piece) return;
    // Places count from 0 and piece awards from 1, so the third piece claims award 3. Award 0
    // would claim the skin.
    if (piece->state == CanGet) return claim(place + 1);
    if (piece->state != NotGet || _awards.empty()) return;
    ItemCounts awards;
    // A piece may bring several items, one entry each. With entries for the indexes 2, 2 and 3, a
    // tap on place 1 lists the first two.
    for (const HeroSkinPieceAward& award : _awards)
        if (award.index == place + 1) awards.push_back({award.tid, award.num});
    TaskController::get().openAwardView({.awards = PropsController::createBaseItemVos(awards),
                                         .title = lang(lookOf(getActivityId()).pieceAward, piece->title)});
}
