/*
 * Lets the player gather progress towards hero skins and artifact charts, and claim what that
 * progress opens. Both kinds of record lie in CollectionState by activity; here the collect
 * command raises their progress, and a claim changes the state, pays and counts the red dot anew.
 * Claims for both come in the same request, so a handler returns false for what it does not hold.
 * Activating a form stands apart from the targets: it spends the chart's item and does not look at
 * the progress.
 */
#include "base/Error.h"
#include "package/activity/ActivityProtocol.h"
#include "package/activity/collection/ActivityCollectionProtocol.h"
#include "package/artifact/ArtifactTables.h"
#include "standin/Script.h"
#include "standin/Tables.h"
#include "standin/features/Activity.h"
#include "standin/features/Artifact.h"
#include "standin/features/Bag.h"
#include "standin/features/Kept.h"

// The hero skins in pieces, and the charts of magic forms.

namespace standin {
namespace {

using enum ITEM_AWARD_STATE;

struct CollectionState {
    std::map<int, SC_HERO_SKIN_INFO> skins;
    std::map<int, SC_YUNYING_ARTIFACT_CHART_INFO> charts;
};

// The diamonds grow with the piece's number: piece 3 brings 150, and five of 11003 as the others
// do.
ItemCounts awardOfPiece(int piece) {
    return {{kDiamondTid, 50L * piece}, {11003, 5}};
}

// The value that opens a target is also its pay in diamonds, so one reached at 200 brings 200.
ItemCounts awardOfTarget(const ArtifactChartTarget& target) {
    return {{kDiamondTid, target.value}, {11102, 1}};
}

// The dot adds the whole skin to its pieces: two claimable pieces and a claimable skin show 3.
void sendSkin(Session& session, const SC_HERO_SKIN_INFO& skin) {
    session.send(skin);
    setRedCount(session, skin.activityId, countClaimable(skin.pieces) + (skin.getState == CanGet ? 1 : 0));
}

bool claimSkin(Session& session, const CS_ACTIVITY_YUNYING_AWARD& request) {
    SC_HERO_SKIN_INFO* skin = findValue(session.state<CollectionState>().skins, request.activityId);
    if (!skin) return false;
    HeroSkinPiece* piece = findBy(skin->pieces, &HeroSkinPiece::index, request.itemId);
    // Item 0 asks for the whole skin. Any other number must name a piece; without this test an
    // unknown one would fall through and claim the skin.
    if (!piece && request.itemId != 0) return true;
    // A reference, so that the change below lands in the kept piece or skin itself.
    ITEM_AWARD_STATE& state = piece ? piece->state : skin->getState;
    if (state != CanGet) return true;
    state = Got;
    sendSkin(session, *skin);
    payAward(session, piece ? awardOfPiece(piece->index) : ItemCounts{{skin->skinTid, 1}});
    return true;
}

// Gives a pointer into the kept chart, or null if either the chart or the target is unknown.
ArtifactChartTarget* findTarget(Session& session, int activityId, int targetId) {
    SC_YUNYING_ARTIFACT_CHART_INFO* chart = findValue(session.state<CollectionState>().charts, activityId);
    return chart ? findBy(chart->targetList, &ArtifactChartTarget::id, targetId) : nullptr;
}

void countTargets(Session& session, const SC_YUNYING_ARTIFACT_CHART_INFO& chart) {
    setRedCount(session, chart.activityId, countClaimable(chart.targetList));
}

bool claimTarget(Session& session, const CS_ACTIVITY_YUNYING_AWARD& request) {
    ArtifactChartTarget* target = findTarget(session, request.activityId, request.itemId);
    if (!target) return false;
    if (!takeAward(target)) return true;
    session.send(SC_YUNYING_ARTIFACT_CHART_GET_AWARD{request.activityId, target->id, Got});
    payAward(session, awardOfTarget(*target));
    // The chart is there, since findTarget has just found the target in it. The count comes after
    // the award is taken, so that it goes by the new state.
    countTargets(session, session.state<CollectionState>().charts.at(request.activityId));
    return true;
}

void activateForm(Session& session, const CS_YUNYING_ARTIFACT_CHART_ACTIVE& request) {
    SC_YUNYING_ARTIFACT_CHART_INFO* chart = findValue(session.state<CollectionState>().charts, request.activityId);
    // The cost is tried last, so that an unknown or already active chart takes nothing from the
    // player.
    if (!chart || chart->isActive || !takeCost(session, {{chart->tid, chart->num}})) return;
    chart->isActive = true;
    useFormItem(session, findRow<ConfigManager::getArtifactMagicCfg>(chart->magicId)->item_id);
    session.send(SC_YUNYING_ARTIFACT_CHART_ACTIVE{request.activityId, true});
}

/// For every skin and every chart that the player has looked at.
void collect(Session& session, const CommandWords& words) {
    for (auto& [activityId, skin] : session.state<CollectionState>().skins) {
        skin.curProgress += words.number(0);
        // Only a skin in NotGet opens; one that was already claimed stays Got however far the
        // progress goes on.
        if (skin.getState == NotGet && skin.curProgress >= skin.maxProgress) skin.getState = CanGet;
        openReached(skin.pieces, &HeroSkinPiece::title, skin.curProgress);
        sendSkin(session, skin);
    }
    for (auto& [activityId, chart] : session.state<CollectionState>().charts) {
        chart.historyNum += words.number(0);
        openReached(chart.targetList, &ArtifactChartTarget::value, chart.historyNum);
        // The same amount is given as the chart's item, which is what activateForm spends.
        giveItems(session, {{chart.tid, words.number(0)}});
        countTargets(session, chart);
    }
}

}  // namespace

void registerActivityCollection(Script& script) {
    keepEach(script, &SC_HERO_SKIN_INFO::activityId, &CollectionState::skins);
    keepEach(script, &SC_YUNYING_ARTIFACT_CHART_INFO::activityId, &CollectionState::charts);
    script.tryOn<CS_ACTIVITY_YUNYING_AWARD>(claimSkin);
    script.tryOn<CS_ACTIVITY_YUNYING_AWARD>(claimTarget);
    script.on<CS_HERO_SKIN_AWARD>([](Session& session, const CS_HERO_SKIN_AWARD&) {
        SC_HERO_SKIN_AWARD awards;
        // The list is the same for any skin asked about: four pieces with two awards each make
        // eight entries.
        for (int piece = 1; piece <= 4; ++piece)
            for (const ItemCount& award : awardOfPiece(piece)) awards.awards.push_back({piece, award.tid, award.num});
        session.send(awards);
    });
    script.onCommand("collect", "Events", {{"Skins and artifact charts: collect 100", "100"}}, &collect);
    script.on<CS_YUNYING_ARTIFACT_CHART_ACTIVE>(activateForm);
    script.on<CS_YUNYING_ARTIFACT_CHART_AWARD_DETAIL>(
        [](Session& session, const CS_YUNYING_ARTIFACT_CHART_AWARD_DETAIL& request) {
            if (const ArtifactChartTarget* target = findTarget(session, request.activityId, request.targetId))
                session.send(SC_YUNYING_ARTIFACT_CHART_AWARD_DETAIL{request.activityId, request.targetId,
                                                                    awardOfTarget(*target)});
        });
}

}  // namespace standin
