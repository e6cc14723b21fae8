/*
 * Shows one hero's page of likes and comments and keeps it current without asking for it again.
 * active copies the page into _page, and the drawing methods read that copy. Taps only send
 * requests through HeroDetailController; the counts and the list change when onLiked, onVoted or
 * onPosted receives the matching event. Each of these three ignores a change whose hero_tid is not
 * that of the page.
 */
#include "package/hero/detail/view/HeroCommentView.h"

#include "base/Utf8.h"
#include "core/mvc/ViewKit.h"
#include "package/common/CommonTexts.h"
#include "package/common/EnteredText.h"
#include "package/global/KingData.h"
#include "package/hero/HeroTables.h"
#include "package/hero/detail/HeroDetailController.h"
#include "package/hero/detail/HeroDetailEvents.h"
#include "package/props/view/PropHero.h"
#include "package/tips/TipsController.h"
#include "platform/qx/EditBox.h"
#include "platform/qx/WordFilterUtil.h"

namespace {

constexpr TextId kCommentCount{58074};
constexpr TextId kAlreadyVoted{58075}, kEmpty{24006}, kTooLong{58073};
constexpr ParamId<int> kHotFrom{196};
constexpr std::size_t kMostCharacters = 30;

}  // namespace

void HeroCommentView::bindAllEvents() {
    onClick("btn_like", [this] { HeroDetailController::get().CSLikeHero(_page.hero_tid); });
    onClick("btn_send", &HeroCommentView::post);
}

void HeroCommentView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::HERO_COMMENT_UPDATE_LIKE, &HeroCommentView::onLiked);
    addGlobalEventHandler(Event::HERO_COMMENT_UPDATE_SUPPORT, &HeroCommentView::onVoted);
    addGlobalEventHandler(Event::HERO_COMMENT_UPDATE_MSG, &HeroCommentView::onPosted);
}

void HeroCommentView::active(const SC_GET_HERO_COMMENT& page) {
    _page = page;
    openUIEffectAction(find("wt_panel"), LEFT_TO_RIGHT);
    PropHero::createHead(find("wt_head"), page.hero_tid, {.star = page.star, .lv = page.level});
    find<Label>("lab_name")->setText(ConfigManager::getHeroConfig(page.hero_tid)->name);
    showLikes();
    showComments();
}

// The like button shows only while state is 0; onLiked sets it to 1, which takes the button away.
void HeroCommentView::showLikes() {
    find<Label>("lab_like_num")->setText(_page.like_num);
    find("btn_like")->setVisible(_page.state == 0);
}

void HeroCommentView::showComments() {
    find<Label>("lab_commond_num")->setText(lang(kCommentCount, _page.comment_list.size()));
    const auto fill = [this](Widget& row, int index) { fillComment(row, at(_page.comment_list, index)); };
    _comments->setRows(static_cast<int>(_page.comment_list.size()), fill, ScrollPosition::Reset);
}

void HeroCommentView::fillComment(Widget& row, const HeroComment& comment) {
    row.find<Label>("lab_player")->setText(comment.name);
    // A player typed this text, so its markup is escaped before a rich label parses it.
    row.find<RichLabel>("rlab_content")->setText(escapeRichText(comment.content));
    // A count equal to the parameter is not hot yet.
    row.find("img_hot")->setVisible(comment.good_num > ConfigManager::getSystemParam(kHotFrom));
    const auto showVotes = [&](std::string_view name, CommentVote vote, int count) {
        const Ref<Widget> button = row.find(name);
        button->setPicture(comment.type == vote ? "common_40001.png" : "common_50002.png");
        button->find<Label>("lab_num")->setText(count);
        // Keeps the id and not the comment, because onPosted inserts into the vector and so
        // invalidates references to its elements.
        onClick(button, [this, id = comment.id, vote] { giveVote(id, vote); });
    };
    showVotes("img_like", CommentVote::Up, comment.good_num);
    showVotes("img_notlike", CommentVote::Down, comment.bad_num);
}

void HeroCommentView::giveVote(std::int64_t commentId, CommentVote vote) const {
    const HeroComment* comment = findBy(_page.comment_list, &HeroComment::id, commentId);
    if (!comment) return;
    if (comment->type != CommentVote::None) return TipsController::get().showTips(kAlreadyVoted);
    HeroDetailController::get().CSSupportComment(_page.hero_tid, commentId, vote);
}

// The checks run on the text as typed, and that is also what is sent. Spaces therefore count
// towards the limit: 29 letters and 2 spaces make 31 and are refused, while 30 characters pass.
// The box is cleared as soon as the request is out; the comment itself appears with onPosted.
void HeroCommentView::post() {
    const Ref<EditBox> box = find<EditBox>("hedit1");
    const std::string text = box->getText();
    TipsController& tips = TipsController::get();
    if (removeWhiteSpace(text).empty()) return tips.showTips(kEmpty);
    if (utf8::length(text) > kMostCharacters) return tips.showTips(kTooLong);
    if (WordFilterUtil::get().filter(text).hits > 0) return tips.showTips(CommonText::kForbiddenWords);
    HeroDetailController::get().CSHeroComment(_page.hero_tid, text);
    box->setText("");
}

void HeroCommentView::onLiked(const HeroCommentChange& change) {
    if (change.hero_tid != _page.hero_tid) return;
    ++_page.like_num;
    _page.state = 1;
    showLikes();
}

// Setting the type makes giveVote refuse a second vote on this comment. A type other than Up
// raises bad_num. Refreshing the items is enough, as the number of rows stays the same and the
// fill function reads _page anew.
void HeroCommentView::onVoted(const HeroCommentChange& change) {
    HeroComment* comment = findBy(_page.comment_list, &HeroComment::id, change.comment_id);
    if (change.hero_tid != _page.hero_tid || !comment) return;
    comment->type = change.type;
    ++(change.type == CommentVote::Up ? comment->good_num : comment->bad_num);
    _comments->refreshItems();
}

// The new comment goes to the front, so the list gets its rows anew and scrolls back to where it
// shows.
void HeroCommentView::onPosted(const HeroCommentChange& change) {
    if (change.hero_tid != _page.hero_tid) return;
    _page.comment_list.insert(
        _page.comment_list.begin(),
        HeroComment{.id = change.comment_id, .content = change.content, .name = KingData::get().getPlayerName()});
    showComments();
}
