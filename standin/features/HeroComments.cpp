/*
 * Keeps a comment page for each hero template and applies the player's likes, votes and posts to
 * it. The handlers change the stored page through pageOf, and keepPage puts that page in place of
 * the outgoing one, so the changes show at the next opening.
 */
#include "base/Ranges.h"
#include "package/hero/detail/HeroDetailProtocol.h"
#include "standin/Session.h"
#include "standin/features/Player.h"

namespace standin {
namespace {

/// By template, as this account sees them. The data file fills each at its first opening.
struct CommentPages {
    std::map<int, SC_GET_HERO_COMMENT> pages;
    // One counter serves all pages, so no two posted comments get the same id.
    std::int64_t nextId = 100;
};

SC_GET_HERO_COMMENT& pageOf(Session& session, int tid) {
    return session.state<CommentPages>().pages[tid];
}

void keepPage(Session& session, SC_GET_HERO_COMMENT& page) {
    // try_emplace stores the incoming page only when none is held for the template. Otherwise the
    // stored one stays, and only star and level are taken from the new message.
    SC_GET_HERO_COMMENT& kept = session.state<CommentPages>().pages.try_emplace(page.hero_tid, page).first->second;
    kept.star = page.star;
    kept.level = page.level;
    page = kept;
}

void like(Session& session, const CS_LIKE_HERO& request) {
    SC_GET_HERO_COMMENT& page = pageOf(session, request.hero_tid);
    // The exchange marks the page as liked and tells whether it was unmarked before, so a second
    // like does not raise the number.
    const bool isFirst = std::exchange(page.state, 1) == 0;
    page.like_num += isFirst;
    session.send(SC_LIKE_HERO{request.hero_tid, isFirst});
}

void vote(Session& session, const CS_SUPPORT_COMMENT& request) {
    HeroComment* comment = findBy(pageOf(session, request.hero_tid).comment_list, &HeroComment::id, request.comment_id);
    // A comment that is not found gives false without being read. Only a vote on a comment that
    // had none is counted.
    const bool isFirst = comment && std::exchange(comment->type, request.vote) == CommentVote::None;
    if (isFirst) ++(request.vote == CommentVote::Up ? comment->good_num : comment->bad_num);
    session.send(SC_SUPPORT_COMMENT{request.hero_tid, request.comment_id, request.vote, isFirst});
}

void post(Session& session, const CS_HERO_COMMENT& request) {
    const std::int64_t id = session.state<CommentPages>().nextId++;
    std::vector<HeroComment>& comments = pageOf(session, request.hero_tid).comment_list;
    // Posted comments go to the front of the list.
    comments.insert(comments.begin(), {.id = id, .content = request.content, .name = Player(session).name()});
    session.send(SC_HERO_COMMENT{kSuccess, request.hero_tid, id, request.content});
}

}  // namespace

void registerHeroComments(Script& script) {
    script.amend<SC_GET_HERO_COMMENT>(keepPage);
    script.on<CS_LIKE_HERO>(like);
    script.on<CS_SUPPORT_COMMENT>(vote);
    script.on<CS_HERO_COMMENT>(post);
}

}  // namespace standin
