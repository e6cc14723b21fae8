/*
 * Declares the comment screen, which holds its own copy of the page and redraws from it as events
 * report changes.
 */
#pragma once

#include "core/mvc/BaseView.h"
#include "package/hero/detail/HeroDetailProtocol.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "platform/qx/List.h"

struct HeroCommentChange;

/// What players think of a hero: likes, and comments that each player may vote on once.
class HeroCommentView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/hero_recommond.ui";
    using BaseView::BaseView;
    void active(const SC_GET_HERO_COMMENT& page);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    void showLikes();
    void showComments();
    void fillComment(Widget& row, const HeroComment& comment);
    // Looks the comment up by id, since it may have moved after its row was filled; an unknown id
    // does nothing.
    void giveVote(std::int64_t commentId, CommentVote vote) const;
    void post();

    void onLiked(const HeroCommentChange& change);
    void onVoted(const HeroCommentChange& change);
    void onPosted(const HeroCommentChange& change);

    // Changed only by active and the three event handlers.
    SC_GET_HERO_COMMENT _page;
    Ref<List> _comments = find<List>("pgv1");
};
