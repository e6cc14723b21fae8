/*
 * Runs the pages for a player without a guild: a list to apply from, a search and a form to found
 * one. Both pages with rows receive their guilds through UpdateGuildList and hand them to
 * setGuilds(), which keeps them all and shows what arrange() returns. A click in a row sends a
 * request, and the row changes when GuildApplySuccess reports back to onApplied(). The wait after
 * leaving a guild is checked both for applying and for founding.
 */
#include "package/guild/view/GuildJoinViews.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/common/CommonTexts.h"
#include "package/common/EmptyNotice.h"
#include "package/common/EnteredText.h"
#include "package/global/KingData.h"
#include "package/guild/GuildController.h"
#include "package/guild/GuildEvents.h"
#include "package/guild/GuildProtocol.h"
#include "package/guild/view/GuildTexts.h"
#include "package/tips/TipsController.h"
#include "platform/qx/WordFilterUtil.h"

namespace {

constexpr TextId kListTab{140}, kFoundTab{141}, kSearchTab{142};
constexpr TextId kNameWithLevel{37033}, kAnyLevel{137}, kFromLevel{138};
constexpr TextId kFull{125}, kLeftLately{121}, kExpelledLately{192}, kEnterName{139};
constexpr TextId kVipNeeded{117}, kToFound{124}, kDefaultDeclaration{110};
/// In diamonds.
constexpr ParamId<Amount> kFoundingCost{5};
constexpr ParamId<int> kFoundingVip{6};
constexpr Color kGood = Color::hex(0x139020), kBad = Color::hex(0xcf342b), kInk = Color::hex(0x412f20);

void showTips(TextId text) {
    TipsController::get().showTips(text);
}

/// Tells a player who has to wait how long.
bool checkJoinWait() {
    const KingData& king = KingData::get();
    if (king.getIsCanJoinGuild()) return true;
    TipsController::get().showTips(king.getGuildLastQuitType() == 0 ? kLeftLately : kExpelledLately,
                                   TimeUtil::getRemainTime3(king.getNextJoinTimeOff()));
    return false;
}

void applyJoinGuild(const GuildVo& guild, GuildApplyAction action) {
    if (!checkJoinWait()) return;
    if (guild.getGuildMemberMaxLimit()) return showTips(kFull);
    GuildController::get().reqGuildApply(action, guild.guild_id);
}

void fillGuild(Widget& row, const GuildVo& guild) {
    row.find<Label>("lab_name")->setText(fmt::format("{} ({})", guild.guild_name, lang(kNameWithLevel, guild.lvl)));
    row.find<Label>("lab_master")->setText(guild.master_name);
    const auto members = row.find<Label>("lab_members");
    members->setText(fmt::format("{}/{}", guild.member, guild.max_member));
    members->setTextColor(guild.getGuildMemberMaxLimit() ? kBad : kGood);
    const auto limit = row.find<Label>("lab_limit");
    limit->setText(guild.getGuildNotLvlLimit() ? lang(kAnyLevel) : lang(kFromLevel, guild.lvl_limit));
    limit->setTextColor(guild.getGuildIsLvlLimit() ? kInk : kBad);

    const auto control = row.find<StateContainer>("sc_apply");
    // The states of the container follow the enum from CanApply on, so CanApply is face 0 and the
    // two values after it are 1 and 2. Any other value leaves the face as it is.
    const int face = static_cast<int>(guild.state) - static_cast<int>(GuildApplyState::CanApply);
    if (face >= 0 && face <= 2) control->setState(face);
    // The handlers hold a copy of the guild, so they don't depend on the list the row was filled
    // from. Both are set whatever the face, since a later state may show the other button.
    control->find("btn_apply")->setClickHandler(detached([guild] { applyJoinGuild(guild, GuildApplyAction::Apply); }));
    control->find("btn_withdraw")->setClickHandler(detached([guild] {
        applyJoinGuild(guild, GuildApplyAction::Withdraw);
    }));
}

}  // namespace

void GuildNotMainView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::GuildJoinSuccess, [this] {
        GuildController::get().openGuildView();
        close();
    });
}

std::vector<GuildNotMainView::Tab> GuildNotMainView::getTabList() {
    return {{.pageName = UI::GuildListView, .tabName = lang(kListTab)},
            {.pageName = UI::GuildCreateView, .tabName = lang(kFoundTab)},
            {.pageName = UI::GuildSearchView, .tabName = lang(kSearchTab)}};
}

// A hook apart from addAllGlobalEventHandler(), which both pages override: registered there, this
// handler would be lost to them.
void GuildRowsPage::addFrameEventHandlers() {
    addGlobalEventHandler(Event::GuildApplySuccess, &GuildRowsPage::onApplied);
}

// New guilds start at the top, while onApplied() redraws with the default and keeps the place the
// player has scrolled to.
void GuildRowsPage::setGuilds(const std::vector<GuildVo>& guilds) {
    _guilds = guilds;
    showGuilds(ScrollPosition::Reset);
}

void GuildRowsPage::showGuilds(ScrollPosition position) {
    setItemsOrNotice(*find<List>("pgv_guilds"), arrange(_guilds), &fillGuild, {}, position);
}

// The event brings just an id and serves applying and withdrawing alike, so the new state is the
// opposite of the old: Applied becomes CanApply, anything else but Closed becomes Applied. An id
// that isn't on this page changes nothing.
void GuildRowsPage::onApplied(const GuildId& id) {
    GuildVo* guild = findBy(_guilds, &GuildVo::guild_id, id);
    if (!guild || guild->state == GuildApplyState::Closed) return;
    guild->state = guild->state == GuildApplyState::Applied ? GuildApplyState::CanApply : GuildApplyState::Applied;
    showGuilds();
}

void GuildListView::bindAllEvents() {
    // The box filters guilds already received, so a change needs a redraw but no request.
    bindEvent(_notFull, WidgetEvent::ValueChanged, [this] { showGuilds(ScrollPosition::Reset); });
}

void GuildListView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UpdateGuildList, [this](const std::vector<GuildVo>& guilds) { setGuilds(guilds); });
    // A failed list is asked for again.
    addGlobalEventHandler(Event::GuildListError, [] { GuildController::get().reqGuildList(); });
}

void GuildListView::active() {
    GuildController::get().reqGuildList();
}

// Works on its own copy, so the full guilds dropped here come back when the box is cleared.
std::vector<GuildVo> GuildListView::arrange(std::vector<GuildVo> guilds) const {
    if (_notFull->isChecked())
        std::erase_if(guilds, [](const GuildVo& guild) { return guild.getGuildMemberMaxLimit(); });
    sortByDescending(guilds, &GuildVo::lvl);
    return guilds;
}

void GuildSearchView::bindAllEvents() {
    onClick("btn_search", &GuildSearchView::search);
    onClick("btn_return", &GuildSearchView::active);
}

void GuildSearchView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UpdateGuildList, [this](const std::vector<GuildVo>& guilds) {
        _content->setState(0);
        setGuilds(guilds);
    });
}

// Serves both the opening of the page and the return button: it empties the field and the rows and
// goes back to state 1. State 0, with the results, comes with the next UpdateGuildList.
void GuildSearchView::active() {
    _name->setText("");
    setGuilds({});
    _content->setState(1);
}

void GuildSearchView::search() {
    // White space is removed from the whole name, so a field of blanks counts as empty and asks
    // for a name instead of requesting a list.
    const std::string name = removeWhiteSpace(_name->getText());
    name.empty() ? showTips(kEnterName) : GuildController::get().reqGuildList(name);
}

void GuildCreateView::bindAllEvents() {
    onClick("btn_create", &GuildCreateView::create);
}

void GuildCreateView::setUp() {
    find<Label>("lab_cost")->setText(fmt::format("{}{}", ConfigManager::getSystemParam(kFoundingCost), lang(kToFound)));
    // The cost has just changed the width of its label, so the row is laid out again afterwards.
    find("wt_price")->restack();
    _terms->show(GUILD_RECRUIT::Free, GuildDefine::GUILD_MIN_LVL_LIMIT);
}

// Checks what the player can't change on this form first: VIP level, wait and diamonds. Name and
// declaration follow, and the request goes out when all have passed.
void GuildCreateView::create() {
    const KingData& king = KingData::get();
    if (king.getVipLevel() < ConfigManager::getSystemParam(kFoundingVip)) return showTips(kVipNeeded);
    if (!checkJoinWait()) return;
    if (king.getDiamond() < ConfigManager::getSystemParam(kFoundingCost))
        return showTips(CommonText::kNotEnoughDiamonds);
    const std::optional<std::string> name = takeGuildName(*find<EditBox>("hedit_name"));
    if (!name) return;
    // Two forms of one text: `letters` has no white space, so a forbidden word typed as "b a d" is
    // filtered as "bad", while the guild gets the typed text with its inner spaces. If `letters`
    // is empty, the default declaration is sent.
    const std::string typed = _declaration->getText(), letters = removeWhiteSpace(typed);
    if (WordFilterUtil::get().filter(letters).hits > 0) return showTips(CommonText::kForbiddenWords);
    GuildController::get().reqGuildCreate(*name, letters.empty() ? lang(kDefaultDeclaration) : std::string(trim(typed)),
                                          _terms->getMode(), _terms->getLevelLimit());
}
