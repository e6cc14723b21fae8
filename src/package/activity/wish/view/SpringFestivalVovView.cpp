/*
 * Shows a wall of wish cards and slides them out of sight and back whenever the server sends
 * another wall. onWall draws the first wall at once; a later one starts a timer that calls
 * moveCards, which fills in the new wishes at the top of the way and ends the slide at the bottom.
 * _wall is the latest from the server, while _wishes holds what the cards show, place by place. A
 * click or a like during the way up therefore still finds the wish that is on the card.
 */
#include "package/activity/wish/view/SpringFestivalVovView.h"

#include "base/Utf8.h"
#include "core/mvc/ViewKit.h"
#include "package/activity/ActivityController.h"
#include "package/activity/model/ActivityModel.h"
#include "package/activity/wish/ActivityWishController.h"
#include "package/activity/wish/ActivityWishEvents.h"
#include "package/chat/ChatUtil.h"
#include "package/global/KingData.h"
#include "package/rank/RankController.h"
#include "package/rank/RankScreens.h"
#include "package/tips/TipsController.h"
#include "platform/engine/Action.h"

namespace {

constexpr TextId kMakeWish{534003}, kMyWish{534004}, kSystemWish{534009}, kStillMoving{534013};
// A step of 20 every 0.02 seconds makes 1000 units a second, so a way up of 600 takes 30 ticks or
// 0.6 seconds.
constexpr double kTick = 0.02, kStep = 20, kTextWait = 0.2, kTextFade = 0.5;
constexpr std::size_t kColumnLength = 10;

ActivityWishController& wishes() {
    return ActivityWishController::get();
}

// Cuts by characters and not by bytes, because an ideograph takes several bytes in UTF-8 and must
// stay whole.
std::vector<std::string> charactersOf(std::string_view text) {
    std::vector<std::string> characters;
    for (std::size_t place = 0; place < utf8::length(text); ++place)
        characters.emplace_back(utf8::substr(text, place, 1));
    return characters;
}

// Puts each character on a line of its own. No characters give an empty text, which clears a label
// that is not in use.
std::string inColumn(std::span<const std::string> characters) {
    return fmt::format("{}", fmt::join(characters, "\n"));
}

const char* pictureOf(const WishVo& wish) {
    // Comes first, so that the player's own wish has its own picture whatever else holds for it.
    if (wish.playerId == KingData::get().getPlayerId()) return "vov_self.png";
    return wish.isSystem() ? "vov_system.png" : "vov_otherplayer.png";
}

}  // namespace

HallLook SpringFestivalVovView::getLook() const {
    return {.background = PathUtil::getPngPath(fmt::format("txt_cn_action_welfare{}", getActivityId())),
            .hasHelp = false};
}

void SpringFestivalVovView::bindAllEvents() {
    onClick("btn_refresh", [this] {
        if (_sliding) return TipsController::get().showTips(kStillMoving);
        wishes().reqChangeWish(getActivityId());
    });
    onClick("btn_wish", &SpringFestivalVovView::wish);
    onClick("btn_rank", [] {
        Game().UI.openUI(UI::RankWishHotView);
        RankController::get().reqRankInfo(RankType::WishLike, RankSubtype::All);
    });
    bindHelp("btn_tips");
    // The place of a card is also the index of its wish in _wishes.
    for (int place = 0; place < std::ssize(_cards); ++place) onClick(_cards[place], [this, place] { openWish(place); });
}

void SpringFestivalVovView::addAllGlobalEventHandler() {
    hear(Event::Spring_Festival_Wish, &SpringFestivalVovView::onWall);
    hear(Event::Player_Wish_Refresh, &SpringFestivalVovView::onLiked);
}

void SpringFestivalVovView::setUp() {
    needsData(find("btn_wish"));
    for (const Ref<Widget>& card : _cards) card->setVisible(false);
    // One entry for each card keeps every place a valid index, even when the wall has fewer wishes
    // than there are cards.
    _wishes.resize(_cards.size());
}

void SpringFestivalVovView::active() {
    find<Label>("lab_notice")->setText(ActivityController::get().getModel().getDesById(getActivityId()));
}

void SpringFestivalVovView::onWall(const SC_YUNYING_WISH_WELL& wall) {
    // Must be read before the wall is stored, or no wall would ever count as the first.
    const bool isFirst = !_wall;
    _wall = wall;
    isFirst ? redraw() : slide();
}

void SpringFestivalVovView::redraw() {
    find<Label>("btn_wish.lab_btnName")->setText(lang(_wall->wishId == 0 ? kMakeWish : kMyWish));
    // The shorter list sets the limit: 3 wishes on 5 cards fill the first three, and wishes beyond
    // the last card are not shown.
    for (std::size_t place = 0; place < std::min(_cards.size(), _wall->wishList.size()); ++place) {
        _wishes[place] = _wall->wishList[place];
        _cards[place]->setVisible(true);
        fillCard(*_cards[place], _wishes[place]);
    }
}

void SpringFestivalVovView::fillCard(const Widget& card, const WishVo& wish) const {
    card.find("img_type")->setPicture(pictureOf(wish));
    card.find<Label>("lab_num")->setText(wish.praiseNum);
    // A name with ideographs stands upright, one character to a line, and any other runs in a row.
    // The label not in use is emptied, since the same card may have shown the other form before.
    const bool isNameInRow = !utf8::hasIdeographs(wish.name);
    card.find<Label>("lab_name")->setText(isNameInRow ? "" : inColumn(charactersOf(wish.name)));
    card.find<Label>("lab_nameInRow")->setText(isNameInRow ? wish.name : "");

    const std::vector<std::string> text = ChatUtil::filterSpecChars(lang(wish.langId));
    const bool isTextInRow = !utf8::hasIdeographs(lang(wish.langId));
    // For a text in a row this span is empty, which clears both columns below.
    const std::span columns = std::span(text).first(isTextInRow ? 0 : text.size());
    // A text of 14 characters puts 10 in the first column and 4 in the second, while one of 7
    // leaves the second empty. The minimum keeps the cut within the text.
    const std::span first = columns.first(std::min(columns.size(), kColumnLength));
    card.find<Label>("lab_text1")->setText(inColumn(first));
    card.find<Label>("lab_text2")->setText(inColumn(columns.subspan(first.size())));
    card.find<Label>("lab_textInRow")->setText(isTextInRow ? lang(wish.langId) : "");
}

// The cards move up out of their windows and come back with the new wishes.

void SpringFestivalVovView::slide() {
    // A wall that arrives on the way back turns the cards up again under the same timer, so that
    // its wishes too are filled in at the top.
    _isReturning = false;
    if (!_sliding) _sliding = setTimer(kTick, &SpringFestivalVovView::moveCards);
}

void SpringFestivalVovView::moveCards() {
    // In a window 300 high a card rests at 150 and has its wish changed at 150 + 600 = 750, well
    // outside.
    const double top = 2 * _cards.front()->getParentWidget()->getHeight();
    // The clamp makes the height land exactly on 0 or on the top, which the comparisons below rely
    // on.
    _height = std::clamp(_height + (_isReturning ? -kStep : kStep), 0.0, top);
    for (const Ref<Widget>& card : _cards) card->setPositionY(card->getParentWidget()->getHeight() / 2 + _height);
    if (_isReturning && _height == 0) return endSlide();
    if (_isReturning || _height < top) return;
    _isReturning = true;
    redraw();
    // The texts come back unseen, and endSlide fades them in.
    for (const Ref<Widget>& card : _cards) card->find("wt_text")->setAlpha(0);
}

void SpringFestivalVovView::endSlide() {
    // The refresh button and slide both take a handle other than 0 for a slide under way, so it
    // must go back to 0 here.
    killTimer(std::exchange(_sliding, 0));
    for (const Ref<Widget>& card : _cards)
        card->find("wt_text")->runAction(act::sequence(act::delay(kTextWait), act::fadeIn(kTextFade)));
}

void SpringFestivalVovView::wish() const {
    if (!_wall) return;
    // A wish id of 0 means that the player has no wish yet, so the button asks for one instead of
    // showing its likes.
    if (_wall->wishId == 0) return wishes().reqRefreshMyVov(getActivityId());
    wishes().openWishLikeView(KingData::get().getPlayerId(), getActivityId());
}

void SpringFestivalVovView::openWish(int place) const {
    const WishVo& wish = _wishes[place];
    if (wish.isSystem()) return TipsController::get().showTips(kSystemWish);
    wishes().openWishLikeView(wish.playerId);
}

void SpringFestivalVovView::onLiked(const SC_PLAYER_WISH_INFO& wish) {
    const auto found = std::ranges::find(_wishes, wish.playerId, &WishVo::playerId);
    // An empty player id could match an entry that no wish has filled, so it is turned away even
    // when something was found.
    if (found == _wishes.end() || wish.playerId.value.empty()) return;
    found->praiseNum = wish.countLikes();
    // Cards and wishes run in parallel, so the position of the wish gives its card.
    _cards[found - _wishes.begin()]->find<Label>("lab_num")->setText(found->praiseNum);
}
