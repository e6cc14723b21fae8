/*
 * Shows two histories of the guild war, newest entry first: the attacks on a member, beside his
 * own line-up, and the log of the guild or of the player. Attacks are turned into the common
 * record lines and drawn by showRecords. The log holds one type at a time. Pressing the other tab
 * sends a request, and the view changes over when active is called with the entries of that type.
 */
#include "package/guild/war/view/GuildWarRecordViews.h"

#include "base/Numbers.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/common/EmptyNotice.h"
#include "package/common/HelpButton.h"
#include "package/common/KnownRows.h"
#include "package/formation/model/FormationDefine.h"
#include "package/guild/model/vo/GuildLogVo.h"
#include "package/guild/war/GuildWarController.h"
#include "package/hero/model/vo/HeroOtherVo.h"
#include "package/props/view/PropHero.h"
#include "platform/qx/RichText.h"

namespace {

constexpr TextId kNothing{600414}, kTips{58048}, kFight{17044}, kAttacker{58054}, kWon{58052}, kLost{58053};
/// By the stars that the attacker was after.
constexpr std::array kLevels{TextId{58049}, TextId{58050}, TextId{58051}};

// In these texts the third value is a count of stars, and the sixth follows a star.
constexpr std::array kTextsWithStars{TextId{17001}, TextId{17003}, TextId{17005}};
constexpr int kStarCountAt = 2, kStarValueAt = 5;
constexpr auto kStar = "<image valign=center color='#ffffff' width=25 height=25 src=guildwar_1006.png></image>";

std::string stars(const std::string& count) {
    std::string text;
    // Text that is no number counts as 0, and more than three stars are cut to three: "2" gives
    // two pictures, "7" three, "x" or "-1" none.
    for (int left = std::min(parseInt(count).value_or(0), GuildWarTower::kStars); left > 0; --left) text += kStar;
    return text;
}

}  // namespace

void GuildWarRecordView::bindFrameEvents() {
    bindHelpButton(find("btn_help"), getTips());
}

TextId GuildWarRecordView::getTips() const {
    return kTips;
}

TextId GuildWarRecordView::getEmptyNotice() const {
    return kNothing;
}

void GuildWarRecordView::active(const GuildWarRecordArgs& args) {
    find<RichLabel>("lab_ownFight")->setText(lang(kFight, sumOf(args.hero_mapping_list, &ServerOtherHero::hero_fight)));
    find<List>("pgv_own")->setItems(
        knownHeroes(args.hero_mapping_list, &ServerOtherHero::hero_tid), [](Widget& cell, const ServerOtherHero& hero) {
            PropHero::createHead(refOf(cell), hero.hero_tid, {.star = hero.hero_star, .lv = hero.hero_level});
        });
    // Sorted in a copy, as the arguments are const.
    std::vector<GuildWarDefence> records = args.record_list;
    sortByDescending(records, &GuildWarDefence::challenge_time);
    showRecords(find<List>("pgv_records"), mapped(records, [this](const auto& record) { return toLine(record); }),
                getEmptyNotice());
}

RecordLine GuildWarRecordView::toLine(const GuildWarDefence& record) const {
    // Stars count from 1 and the texts from 0, so 2 picks the second text. Without a match the
    // pointer is null and the note stays empty.
    const TextId* level = tryAt(kLevels, record.challenge_star - 1);
    // The name is escaped because the title may be read as rich text, where a tag in a player's
    // name would count as markup.
    return {
        .battleId = record.battle_id,
        .title = lang(kAttacker, escapeRichText(record.player_name)) + " " + lang(record.result == 1 ? kWon : kLost),
        .time = record.challenge_time,
        .fight = sumOf(record.hero_mapping_list, &ServerOtherHero::hero_fight),
        .formationName = FormationDefine::getFormationName(record.formation) + " Lv.1",
        .note = level ? lang(*level) : "",
        .heroes = makeHeroes(record.hero_mapping_list)};
}

void GuildWarLogView::bindFrameEvents() {
    onClick("btn_ok", &GuildWarLogView::close);
}

void GuildWarLogView::active(const GuildWarLogArgs& args) {
    // Set before the tabs are shown, because their callback compares the pressed tab with it.
    _curType = args.type;
    std::vector<GuildWarLog> entries = args.list;
    sortByDescending(entries, &GuildWarLog::time);

    // Tab 0 is the guild's log and tab 1 the player's own, while the enum begins with Own at 1.
    // The two orders differ, so a tab cannot be cast to a type.
    const auto typeOf = [](int tab) { return tab == 0 ? GuildWarLogType::Guild : GuildWarLogType::Own; };
    const int tab = args.type == GuildWarLogType::Guild ? 0 : 1;
    _tabs->show({.start = tab, .accepts = whileAlive([this, typeOf](int index) { return askForTab(typeOf(index)); })});
    const auto fill = [this](Widget& row, const GuildWarLog& entry) {
        row.find<Label>("lab_time")->setText(TimeUtil::getTimeStrYMDHMS(entry.time));
        row.find<RichLabel>("rlab_text")->setText(getText(entry));
    };
    setItemsOrNotice(*find<List>("pgv_log"), std::move(entries), fill, kNothing, ScrollPosition::Reset);
}

bool GuildWarLogView::askForTab(GuildWarLogType type) {
    // The tab of the shown type is accepted at once. For the other one a request goes out and the
    // result is false as long as `_curType` is unchanged, so the tab does not run ahead of its
    // entries; active later starts on the right one.
    if (type != _curType) requestLog(type);
    return type == _curType;
}

void GuildWarLogView::requestLog(GuildWarLogType type) {
    GuildWarController::get().reqGetGuildBattleLog(type);
}

std::string GuildWarLogView::getText(const GuildWarLog& entry) const {
    std::vector<std::string> params = mapped(entry.params, &toLogParam);
    if (contains(kTextsWithStars, entry.lan_id)) {
        // The sizes are checked because the number of values comes from the server. A third value
        // of "2" becomes two star pictures, and a sixth of "150" becomes one star followed by 150;
        // an entry with fewer values is left as it is.
        if (std::ssize(params) > kStarCountAt) params[kStarCountAt] = stars(params[kStarCountAt]);
        if (std::ssize(params) > kStarValueAt) params[kStarValueAt].insert(0, kStar);
    }
    return langTable(entry.lan_id, params);
}
