/*
 * Lets the player choose heads and figures, and activate, wear and lose titles and frames. A title
 * or frame goes from Won to Active to Worn; Removed is set on copies for the client, while the
 * entry itself leaves the list. Wardrobe holds what is owned and the player's attributes hold what
 * is in use, so a change to a worn ornament must reach both. The templates are registered once for
 * each kind, with its list and packets.
 */
#include "standin/features/Ornament.h"

#include "base/Ranges.h"
#include "package/ornament/OrnamentProtocol.h"
#include "standin/Session.h"
#include "standin/features/Kept.h"
#include "standin/features/Player.h"
#include "standin/features/Times.h"

namespace standin {
namespace {

using enum AttributeDefine;
using enum OrnamentState;
using Ornaments = std::vector<ServerOrnament>;

constexpr int kPlainFrame = 1;

/// The data file fills it at the first entry; later ones find it as it was left.
struct Wardrobe {
    std::vector<int> heads, figures;
    Ornaments titles, frames;
};

/// Answers a choice of a head or a figure.
template <class Request, class Answer, auto List, AttributeDefine Attribute>
void onChoice(Script& script) {
    script.on<Request>([](Session& session, const Request& request) {
        // An id that is not owned changes nothing but is still answered, with false.
        const bool isOwned = contains(session.state<Wardrobe>().*List, request.id);
        if (isOwned) Player(session).set(Attribute, request.id);
        session.send(Answer{isOwned, request.id});
    });
}

template <class Request, class Update, class Answer, auto List, AttributeDefine Attribute>
void onWear(Script& script) {
    script.on<Request>([](Session& session, const Request& request) {
        Ornaments& list = session.state<Wardrobe>().*List;
        ServerOrnament* chosen = findBy(list, &ServerOrnament::id, request.id);
        // An ornament that is Won must be activated before it can be worn. An unknown id is
        // refused as well.
        if (!chosen || chosen->state == Won) return session.send(Answer{OrnamentChange::Wear, 0, request.id});
        Ornaments changed;
        // The former one is looked up before the chosen one becomes Worn, or the search could find
        // the chosen one. Choosing what is already worn sends it twice, as Active and then as
        // Worn.
        if (ServerOrnament* former = findBy(list, &ServerOrnament::state, Worn)) {
            former->state = Active;
            changed.push_back(*former);
        }
        chosen->state = Worn;
        changed.push_back(*chosen);
        Player(session).set(Attribute, request.id);
        session.send(Update{changed});
        session.send(Answer{OrnamentChange::Wear, 1, request.id});
    });
}

template <class Request, class Update, class Answer, auto List>
void onActivate(Script& script) {
    script.on<Request>([](Session& session, const Request& request) {
        ServerOrnament* chosen = findBy(session.state<Wardrobe>().*List, &ServerOrnament::id, request.id);
        if (!chosen || chosen->state != Won) return session.send(Answer{OrnamentChange::Activate, 0, request.id});
        chosen->state = Active;
        // Up to here the time is a length, and from now on it is the moment of the end: 86400
        // activated at 1000000 ends at 1086400. A time of 0 stays 0.
        if (chosen->time != 0) chosen->time += session.now();
        session.send(Update{{*chosen}});
        session.send(Answer{OrnamentChange::Activate, 1, request.id});
    });
}

/// Of those whose time is over. Who wore one wears `instead`, or nothing.
template <class Update, auto List, AttributeDefine Attribute>
void onEnd(Script& script, int instead) {
    script.onHeartbeat([instead](Session& session) {
        Ornaments& list = session.state<Wardrobe>().*List;
        const auto hasEnded = [&session](const ServerOrnament& ornament) {
            // The time of a Won ornament is still a length, so it must not be compared with the
            // present moment.
            return ornament.state != Won && isOver(session.now(), ornament.time);
        };
        // These are copies, since the packet needs the ended ones after they are erased from the
        // list.
        Ornaments changed = filtered(list, hasEnded);
        if (changed.empty()) return;
        std::erase_if(list, hasEnded);
        for (ServerOrnament& ended : changed) ended.state = Removed;
        if (const Amount worn = Player(session).get(Attribute); findBy(changed, &ServerOrnament::id, worn)) {
            Player(session).set(Attribute, instead);
            // Searched after the erase, which moves entries and would leave an earlier pointer
            // wrong.
            if (ServerOrnament* next = findBy(list, &ServerOrnament::id, instead)) {
                next->state = Worn;
                changed.push_back(*next);
            }
        }
        session.send(Update{changed});
    });
}

}  // namespace

void giveTitle(Session& session, int id) {
    // The title is Active at once, without the step through Won, and is not put on.
    const ServerOrnament title{id, Active};
    session.state<Wardrobe>().titles.push_back(title);
    session.send(SC_UPDATE_TITLE_INFO{{title}});
}

void takeTitle(Session& session, int id) {
    // The update goes out if the title was owned. The attribute below is cleared in either case
    // when it names this title.
    if (std::erase_if(session.state<Wardrobe>().titles, [id](const ServerOrnament& title) { return title.id == id; }))
        session.send(SC_UPDATE_TITLE_INFO{{{id, Removed}}});
    if (Player(session).get(KING_TITLE) == id) Player(session).set(KING_TITLE, 0);
}

void registerOrnament(Script& script) {
    keep(script, &SC_HEAD_INFO::owned, &Wardrobe::heads);
    keep(script, &SC_IMAGE_INFO::owned, &Wardrobe::figures);
    keep(script, &SC_TITLE_INFO::list, &Wardrobe::titles);
    keep(script, &SC_FRAME_INFO::list, &Wardrobe::frames);

    // A worn title that ends leaves none on, while a worn frame gives way to the plain one.
    onEnd<SC_UPDATE_TITLE_INFO, &Wardrobe::titles, KING_TITLE>(script, 0);
    onEnd<SC_UPDATE_FRAME_INFO, &Wardrobe::frames, KING_PLAYER_HEAD_FRAME>(script, kPlainFrame);
    onChoice<CS_CHANGE_HEAD, SC_CHANGE_HEAD, &Wardrobe::heads, KING_HEAD>(script);
    onChoice<CS_CHANGE_IMAGE, SC_CHANGE_IMAGE, &Wardrobe::figures, KING_AVATER>(script);
    onWear<CS_CHANGE_TITLE, SC_UPDATE_TITLE_INFO, SC_CHANGE_TITLE, &Wardrobe::titles, KING_TITLE>(script);
    onWear<CS_CHANGE_FRAME, SC_UPDATE_FRAME_INFO, SC_CHANGE_FRAME, &Wardrobe::frames, KING_PLAYER_HEAD_FRAME>(script);
    onActivate<CS_ACTIVE_TITLE, SC_UPDATE_TITLE_INFO, SC_CHANGE_TITLE, &Wardrobe::titles>(script);
    onActivate<CS_ACTIVE_FRAME, SC_UPDATE_FRAME_INFO, SC_CHANGE_FRAME, &Wardrobe::frames>(script);
}

}  // namespace standin
