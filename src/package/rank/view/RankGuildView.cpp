/*
 * Shows guilds where other boards show players. The podium takes its entries from `getPlayer`,
 * which pairs the leader's head with the guild's name, while the rows and the own row fill text
 * labels only. The own row is also drawn when there is no entry or no guild.
 */
#include "package/rank/view/RankGuildView.h"

#include "core/mvc/ViewKit.h"
#include "package/rank/model/vo/RankInfoVo.h"

namespace {

constexpr TextId kLeader{17519}, kNoGuild{17525};

std::string leaderOf(const RankInfoVo& entry) {
    return lang(kLeader, entry.getTextByKey(RankAttrKey::PlayerName));
}

}  // namespace

RankedPlayer RankGuildView::getPlayer(const RankInfoVo& entry) const {
    RankedPlayer leader = entry.getPlayer();
    leader.name = entry.getTextByKey(RankAttrKey::GuildName);
    return leader;
}

// Replaces the base version entirely: these rows have no head and no tap that opens a player's
// card.
void RankGuildView::showEntry(Widget& row, const RankInfoVo& entry) {
    showRank(row, entry.getRank());
    showValues(row, entry);
}

void RankGuildView::showValues(const Widget& row, const RankInfoVo& entry) {
    row.find<Label>("lab_name")->setText(leaderOf(entry));
    row.find<Label>("lab_guildName")->setText(withServer(entry, entry.getTextByKey(RankAttrKey::GuildName)));
    row.find<Label>("lab_lv")->setText(entry.getValueByKey(RankAttrKey::GuildLevel));
    // Members and their limit, so 18 of 30 reads "18/30".
    row.find<Label>("lab_num")->setText(fmt::format("{}/{}", entry.getValueByKey(RankAttrKey::GuildMemberNum),
                                                    entry.getValueByKey(RankAttrKey::GuildMemberLimit)));
    row.find<Label>("lab_fight")->setText(entry.getValueByKey(RankAttrKey::GuildFight));
}

void RankGuildView::refreshMyRank() {
    const Ref<Widget> own = find("wt_my_rank");
    const Ref<RankInfoVo> entry = getOwnEntry();
    if (entry) showRank(*own, entry->getRank());
    // An entry may exist for a player without a guild, so its guild id is tested too. Otherwise
    // the labels would show an empty name and a strength of 0.
    const bool hasGuild = entry && entry->getGuildId();
    own->find<Label>("lab_noGuild")->setText(hasGuild ? "" : lang(kNoGuild));
    // In the own row `lab_name` takes the guild and `lab_guildName` the leader, the other way
    // round from `showValues`.
    own->find<Label>("lab_name")
        ->setText(hasGuild ? withServer(*entry, entry->getTextByKey(RankAttrKey::GuildName)) : "");
    own->find<Label>("lab_guildName")->setText(hasGuild ? leaderOf(*entry) : "");
    own->find<Label>("lab_fight")->setText(hasGuild ? toText(entry->getValueByKey(RankAttrKey::GuildFight)) : "");
}
