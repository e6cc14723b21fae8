/*
 * Shows the activity board whose list arrived last, with captions and value keys looked up by type
 * in a constant table. The type stays unset until the first such list comes, and everything that
 * draws depends on it. A list event sets the type, then the captions, then the rows and the own
 * row through the base class. Own-row events are ignored until then.
 */
#include "package/rank/view/RankActivityViews.h"

#include "core/mvc/ViewKit.h"
#include "package/common/CommonTexts.h"
#include "package/rank/RankEvents.h"
#include "package/rank/model/vo/RankInfoVo.h"

/// What the board of an activity shows.
struct ActivityRankData {
    RankType type;
    TextId rankTitle, valueTxt;
    RankAttrKey valueKey;
    // Left empty, with `valueKey2`, on boards with one value; the second label is then blanked.
    TextId valueTxt2;
    std::optional<RankAttrKey> valueKey2;
};

namespace {

constexpr ActivityRankData ACTIVITY_TANK_DATA[]{
    {RankType::ActivityDotmore, TextId{25084}, TextId{25085}, RankAttrKey::DotmoreTimes, {}, {}},
    {RankType::ActivityVoyage, TextId{25086}, TextId{25087}, RankAttrKey::DotmoreTimes, {}, {}},
    {RankType::ActivityQuickFight, TextId{25088}, TextId{25089}, RankAttrKey::DotmoreTimes, {}, {}},
    {RankType::ActivityExpedition, TextId{25090}, TextId{25091}, RankAttrKey::DotmoreTimes, {}, {}},
    {RankType::TIME_LIMIT_TASK, TextId{25144}, TextId{25145}, RankAttrKey::AdventureFloor, TextId{25146},
     RankAttrKey::AdventureExplore},
};

// Null for a type that is no activity board, which is also how `onRankInfo` filters events.
const ActivityRankData* findData(RankType type) {
    return findBy(ACTIVITY_TANK_DATA, &ActivityRankData::type, type);
}

}  // namespace

// Replaces the base class's handlers instead of adding to them, since its list handler would read
// the type before one is known.
void RankActivityView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::RANK_INFO_UPDATE, [this](const RankChange& change) { onRankInfo(change.rankType); });
    addGlobalEventHandler(Event::RANK_MY_INFO_UPDATE, &RankActivityView::refreshMyRank);
}

void RankActivityView::onRankInfo(RankType type) {
    // Lists of other boards, such as the story's, raise the same event and must not take over this
    // view.
    if (!findData(type)) return;
    // Set before the refreshes, which look up captions and values by it.
    _rankType = type;
    refreshBaseInfo();
    refreshView();
}

void RankActivityView::refreshBaseInfo() {
    // The lookup cannot be null, because `_rankType` only takes types that `findData` has found.
    const ActivityRankData& data = *findData(*_rankType);
    const Ref<Widget> captions = find("wt_all");
    find<Label>("lab_title")->setText(lang(data.rankTitle));
    captions->find<Label>("lab3")->setText(lang(data.valueTxt));
    // The layout for one value may lack this label, so it is optional here and in `showValues`.
    if (const auto second = captions->findOptional<Label>("lab4"))
        second->setText(data.valueTxt2 ? lang(data.valueTxt2) : "");
}

void RankActivityView::refreshMyRank() {
    // The player's own row may arrive before any list. Without this check `getRankType` would
    // throw on the empty optional; `onRankInfo` draws the own row later through `refreshView`.
    if (_rankType) RankBoardView::refreshMyRank();
}

void RankActivityView::showValues(const Widget& row, const RankInfoVo& entry) {
    const ActivityRankData& data = *findData(*_rankType);
    row.find<RichLabel>("lab_value")->setText(lang(CommonText::kAlignCenter, entry.getValueByKey(data.valueKey)));
    if (const auto second = row.findOptional<RichLabel>("rlab_value2"))
        second->setText(data.valueKey2 ? lang(CommonText::kAlignCenter, entry.getValueByKey(*data.valueKey2)) : "");
}
