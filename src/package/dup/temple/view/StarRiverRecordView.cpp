/*
 * Turns the past challenges it is opened with into the lines of the shared record list, keeping
 * their order, and passes along the text kNoRecords.
 */
#include "package/dup/temple/view/StarRiverRecordView.h"

#include "core/mvc/ViewKit.h"
#include "package/common/RecordList.h"
#include "package/dup/temple/DupTempleScreens.h"
#include "package/formation/model/FormationDefine.h"
#include "platform/qx/RichText.h"

namespace {

constexpr TextId kNoRecords{39023}, kChallenger{39024}, kUpgrade{39025};

RecordLine toLine(const TempleBattleRecordVo& record) {
    // The title is rich text, so the player's name is escaped; signs in it would otherwise be read
    // as markup.
    return {.battleId = record.battleId,
            .title = lang(kChallenger, escapeRichText(record.playerName)),
            .time = record.battleTime,
            .fight = record.fight,
            .formationName = FormationDefine::getFormationName(record.formation),
            .note = lang(kUpgrade, record.upgrade),
            .heroes = record.heroList};
}

}  // namespace

void StarRiverRecordView::active(const StarRiverRecordArgs& args) {
    openUIEffectAction(find("wt_form"), MIN_TO_MAX);
    showRecords(find<List>("pgv_records"), mapped(args.records, &toLine), kNoRecords);
}
