/*
 * Keeps what the player's guild has built up and answers the requests that change it. Everything
 * hangs on one GrowthState per session, whose panels are changed in place and then sent.
 * Donations, skill steps, red packets and deeds noted elsewhere all end in countTask, which turns
 * them into activity experience that raiseActivity spends on levels. Bought red packets arrive
 * through the payment hook, while those of other members are seeded once a day. seedGuildGrowth
 * must run before the first sendGuildGrowth, because that one creates the first packets from the
 * seeded state.
 */
#include "base/Error.h"
#include "base/Ranges.h"
#include "base/Text.h"
#include "package/global/Currencies.h"
#include "package/guild/GuildSkillTables.h"
#include "package/guild/GuildTables.h"
#include "package/vip/VIPProtocol.h"
#include "standin/Session.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Days.h"
#include "standin/features/Guild.h"
#include "standin/features/Player.h"
#include "standin/features/Task.h"

// The guild's donations, skills, activity level and red packets.

namespace standin {
namespace {

constexpr int kContributionTid = 10;
// A skill's lvl counts single steps, so the highest is 6 * 20 = 120.
constexpr int kStepsPerLevel = 6, kTopSkillLevel = 20;
constexpr Amount kBoxEvery = 1000, kFirstReset = 100, kLaterReset = 300;
constexpr std::int64_t kPacketLasts = 43200;
/// By kind.
constexpr std::array kDonated{TextId{973141}, TextId{973136}, TextId{973142}};
// By the position of the paid item in the kind's goods: the second button gives 5 packets.
constexpr std::array kPacketsSold{1, 5, 10};
/// Of the kinds' send buttons, in hundredths. Only the first kind has three.
constexpr std::array kPacketPrices{std::array{1200, 5800, 11800}, std::array{3000, 0, 0}, std::array{9800, 0, 0}};

/// The tasks of the activity level.
enum Task { BossTask = 1, SkillTask, LastBlowTask, ShopTask, FirstDonationTask, RedPacketTask = 8 };

// The record goes out with the panel; the grabs are sent when the client asks for that packet's
// list.
struct Packet {
    GuildRedPacketVo record;
    std::vector<RedPacketGrab> grabs;
};

// The default values are those of a guild that has just been founded or joined, and
// forgetGuildGrowth returns to them.
struct GrowthState {
    SC_GUILD_CONTRIBUTE_PANEL donations{
        {{1, GuildContributeState::Ready}, {2, GuildContributeState::Ready}, {3, GuildContributeState::Ready}},
        {{1, GuildContributeState::Closed}, {2, GuildContributeState::Closed}, {3, GuildContributeState::Closed}}};
    SC_GUILD_SKILL_PANEL skills{{{JOB::MAGE, 0}, {JOB::WARRIOR, 0}, {JOB::MT, 0}, {JOB::ASSIST, 0}}};
    // Only whether it is empty matters for the price: the first reset of any skill costs 100
    // diamonds, and those after it 300, whichever skill they are for.
    std::set<JOB> resets;
    // Each task is its id, its count and its state, where 1 is still open and 2 is completed. They
    // stand in the order of their ids, which seedGuildGrowth uses to index them.
    SC_GUILD_ACTIVE_PANEL active{
        .tasks = {{1, 0, 1}, {2, 0, 1}, {3, 0, 1}, {4, 0, 1}, {5, 0, 1}, {6, 0, 1}, {7, 0, 1}, {8, 0, 1}}};

    // Set once the day's packets from other members have been dealt with; renewPackets clears it.
    bool hasPackets = false;
    /// Whether the player has taken his share of one of the first.
    bool hasGrabbed = false;
    /// How many the player may still give today.
    std::vector<RedPacketQuota> quotas{{1, 12}, {2, 3}, {3, 0}};
    // Adding a packet may move the others, so a reference or pointer to one holds only until the
    // next addPacket or erasure.
    std::vector<Packet> packets;
    std::vector<GuildRedPacketRankVo> givers;
    // Keeps counting when old packets are removed, so that a new id cannot match one that is still
    // listed.
    int lastPacket = 0;
};

GrowthState& growthOf(Session& session) {
    return session.state<GrowthState>();
}

// The activity level.

void countTask(Session& session, int id) {
    SC_GUILD_ACTIVE_PANEL& active = growthOf(session).active;
    GuildActiveTask* task = findBy(active.tasks, &GuildActiveTask::id, id);
    // Dereferenced before any check, so each id passed in must have a row in the table.
    const GuildActiveTaskCfg& row = *findRow<ConfigManager::getGuildActiveTaskCfg>(id);
    if (!isInGuild(session) || !task || task->count >= row.times) return;
    // Each count earns experience, not just the one that completes the task. Once the required
    // number is reached, the check above stops further gains.
    if (++task->count >= row.times) task->state = 2;
    active.exp += row.per_active;
    active.todayExp += row.per_active;
    active.weekExp += row.per_active;
    session.send(active);
}

// Takes up deeds that are noted outside this file, such as those of hurtBoss. Donations, skill
// steps and red packets call countTask directly instead.
void countDeeds(Session& session, Deed deed, Amount) {
    if (deed == Deed::GuildBossFight) countTask(session, BossTask);
    if (deed == Deed::GuildBossKill) countTask(session, LastBlowTask);
    if (deed == Deed::GuildShop) countTask(session, ShopTask);
}

void raiseActivity(Session& session, const CS_GUILD_ACTIVE_UPGRADE&) {
    SC_GUILD_ACTIVE_PANEL& active = growthOf(session).active;
    // The row of the level being left: it sets both the experience needed and the awards paid.
    const GuildActiveCfg* row = findRow<ConfigManager::getGuildActiveCfg>(active.level);
    const bool hasNext = findRow<ConfigManager::getGuildActiveCfg>(active.level + 1);
    if (!row || !hasNext || active.exp < row->level_up_need) return;
    // Experience beyond the need is kept for the next level. One request raises one level, even if
    // there is enough for two.
    active.exp -= row->level_up_need;
    ++active.level;
    session.send(active);
    changeMember(session, Player(session).id(), [&active](GuildMemberVo& member) { member.active_lvl = active.level; });
    payAward(session, row->awards);
}

// Donations.

ItemCount costOf(int kind) {
    constexpr std::array kCosts{ItemCount{{kCoinTid}, 20000}, ItemCount{{kDiamondTid}, 50},
                                ItemCount{{kDiamondTid}, 200}};
    // Throws for a kind outside 1 to 3. donate looks the kind up in the panel first, so it does
    // not get that far with one.
    return kCosts.at(kind - 1);
}

void donate(Session& session, const CS_GUILD_CONTRIBUTE& request) {
    SC_GUILD_CONTRIBUTE_PANEL& panel = growthOf(session).donations;
    const GuildContribution* kind = findBy(panel.contributions, &GuildContribution::id, request.kind);
    // The cost is taken last, so a request for an unknown or closed kind costs nothing.
    if (!kind || kind->state != GuildContributeState::Ready || !takeCost(session, {costOf(request.kind)})) return;

    constexpr std::array<Amount, 3> kGains{100, 300, 1000}, kExps{50, 150, 500};
    const Amount gain = kGains.at(request.kind - 1);
    // One donation uses up the day: the chosen kind is done and the others close until beginDay
    // opens them again.
    for (GuildContribution& each : panel.contributions)
        each.state = each.id == request.kind ? GuildContributeState::Done : GuildContributeState::Closed;
    panel.progress += gain;
    // Box 1 needs a progress of 1000, box 2 2000 and box 3 3000. From the seeded 1600, the third
    // kind's 1000 leads to 2600 and readies box 2, while the second kind's 300 stops at 1900.
    // Testing for Closed keeps an opened box from becoming ready again.
    for (GuildContribution& box : panel.boxes)
        if (box.state == GuildContributeState::Closed && panel.progress >= box.id * kBoxEvery)
            box.state = GuildContributeState::Ready;
    session.send(panel);

    giveItems(session, {{{kContributionTid}, gain}});
    addGuildExp(session, kExps.at(request.kind - 1));
    const Player player(session);
    changeMember(session, player.id(), [&](GuildMemberVo& member) {
        member.contribute += gain;
        member.today_contribute += gain;
        member.contribute_type = request.kind;
    });
    logInGuild(session, GUILD_LOG_TYPE::CONTRIBUTE, kDonated.at(request.kind - 1), {player.name()});
    // Kinds 1 to 3 map to tasks 5 to 7, the gap in the enum before RedPacketTask.
    countTask(session, FirstDonationTask + request.kind - 1);
}

void openBox(Session& session, const CS_GUILD_CONTRIBUTE_BOX& request) {
    SC_GUILD_CONTRIBUTE_PANEL& panel = growthOf(session).donations;
    GuildContribution* box = findBy(panel.boxes, &GuildContribution::id, request.box);
    if (!box || box->state != GuildContributeState::Ready) return;
    // Marked before the award is paid, so a repeated request finds the box done and gets nothing.
    box->state = GuildContributeState::Done;
    session.send(panel);
    const std::array<ItemCounts, 3> kAwards{ItemCounts{{{kContributionTid}, 100}, {{kCoinTid}, 20000}},
                                            ItemCounts{{{kContributionTid}, 200}, {{10401}, 1}},
                                            ItemCounts{{{kContributionTid}, 300}, {{kDiamondTid}, 50}}};
    payAward(session, kAwards.at(request.box - 1));
}

// Skills.

ItemCounts stepCost(int step) {
    // Steps count from 1, and each one asked for must have a row. The contribution comes first and
    // the coins second; resetOffer reads them by that position.
    const GuildSkillUpCfg& row = *findRow<ConfigManager::getGuildSkillUpLvlCfg>(step);
    return {{{kContributionTid}, row.contribution}, {{kCoinTid}, row.gold}};
}

void raiseSkill(Session& session, const CS_UPGRADE_GUILD_SKILL& request) {
    SC_GUILD_SKILL_PANEL& panel = growthOf(session).skills;
    GuildSkillSteps* skill = findBy(panel.list, &GuildSkillSteps::type, request.type);
    // The price is that of the step to be reached: at 7 steps, row 8 is paid. Payment is tried
    // last, after the limit of 120.
    if (!skill || skill->lvl >= kStepsPerLevel * kTopSkillLevel || !takeCost(session, stepCost(skill->lvl + 1))) return;
    ++skill->lvl;
    session.send(panel);
    countTask(session, SkillTask);
}

// Serves both the preview and the reset itself, so the player pays and gets back what he was
// shown.
SC_RESET_GUILD_SKILL_PANEL resetOffer(Session& session, JOB type) {
    const GrowthState& growth = growthOf(session);
    SC_RESET_GUILD_SKILL_PANEL offer{.diamond = growth.resets.empty() ? kFirstReset : kLaterReset};
    const GuildSkillSteps* skill = findBy(growth.skills.list, &GuildSkillSteps::type, type);
    // Adds up the cost of all steps taken, from the current one down to 1, so the refund is
    // complete. An unknown skill yields no refund.
    for (int step = skill ? skill->lvl : 0; step > 0; --step) {
        const ItemCounts cost = stepCost(step);
        offer.contribute += cost.front().num;
        offer.coin += cost.back().num;
    }
    return offer;
}

void resetSkill(Session& session, const CS_RESET_GUILD_SKILL& request) {
    GrowthState& growth = growthOf(session);
    GuildSkillSteps* skill = findBy(growth.skills.list, &GuildSkillSteps::type, request.type);
    // Must be worked out before the changes below: with the reset recorded the price would already
    // be 300, and with the steps at 0 there would be nothing to refund.
    const SC_RESET_GUILD_SKILL_PANEL offer = resetOffer(session, request.type);
    if (!skill || !takeCost(session, {{{kDiamondTid}, offer.diamond}})) return;
    growth.resets.insert(request.type);
    skill->lvl = 0;
    session.send(growth.skills);
    payAward(session, {{{kContributionTid}, offer.contribute}, {{kCoinTid}, offer.coin}});
}

// Red packets.

/// The shares that others have taken. They differ, and leave one for the player. A small guild leaves more.
std::vector<RedPacketGrab> othersShares(Session& session, const GuildRedPacketCfg& kind, int count) {
    std::vector<RedPacketGrab> grabs;
    // Each share is a percentage of the even one, running 60, 97, 64, 101 by place. The player is
    // skipped, and the list ends early when the guild has too few members. The times step back by
    // 60 per place.
    for (const GuildMemberVo& member : guildMembers(session)) {
        if (std::ssize(grabs) >= count) break;
        if (member.player_id == Player(session).id()) continue;
        const auto place = static_cast<int>(grabs.size());
        grabs.push_back({member.player_id, member.player_name, member.head,
                         kind.value / kind.quota * (60 + place * 37 % 70) / 100, session.now() - 60L * (place + 1)});
    }
    return grabs;
}

Packet& addPacket(Session& session, int type, const PlayerId& sender, RedPacketState state) {
    GrowthState& growth = growthOf(session);
    const GuildRedPacketCfg& kind = *findRow<ConfigManager::getGuildRedPacketCfg>(type);
    const RedPacketId id(std::to_string(++growth.lastPacket));
    // An emptied packet may have all its shares taken; any other keeps at least one open, which
    // grab needs for its division.
    const int taken = state == RedPacketState::Gone ? kind.quota : kind.quota - 1;
    return growth.packets.emplace_back(
        Packet{{id, type, sender, session.now() + kPacketLasts, state}, othersShares(session, kind, taken)});
}

/// As much as each of those gets who can still come.
void grab(Session& session, Packet& packet) {
    // With a value of 1000 and a quota of 10, nine others take 752 in all. One share is then open,
    // and the player gets the remaining 248. If more are open, the rest is divided evenly among
    // them, and he gets at least 1. The packet must still have an open share, or the divisor would
    // be 0. Paying out is left to onGrab.
    const GuildRedPacketCfg& kind = *findRow<ConfigManager::getGuildRedPacketCfg>(packet.record.type);
    const Player player(session);
    const Amount left = kind.value - sumOf(packet.grabs, &RedPacketGrab::num);
    packet.grabs.push_back({player.id(), player.name(), static_cast<int>(player.get(AttributeDefine::KING_HEAD)),
                            std::max<Amount>(left / (kind.quota - std::ssize(packet.grabs)), 1), session.now()});
    packet.record.state = RedPacketState::Grabbed;
}

void seedPackets(Session& session) {
    GrowthState& growth = growthOf(session);
    const std::vector<GuildMemberVo>& members = guildMembers(session);
    // The flag is set even when the guild is too small, so this does its work once until
    // renewPackets clears it. Four members are needed because places 1 to 3 are used below.
    if (std::exchange(growth.hasPackets, true) || members.size() < 4) return;
    addPacket(session, 1, members[1].player_id, RedPacketState::CanGrab);
    Packet& second = addPacket(session, 2, members[2].player_id, RedPacketState::CanGrab);
    // Must come before the third packet is added, which could move the second and leave the
    // reference dangling. The flag is used up here, so the packets of later days start without the
    // player's share.
    if (std::exchange(growth.hasGrabbed, false)) grab(session, second);
    // The others must have been enough to empty it.
    if (std::ssize(members) > findRow<ConfigManager::getGuildRedPacketCfg>(3)->quota)
        addPacket(session, 3, members[3].player_id, RedPacketState::Gone);
    // Place 3 is listed with 5 packets worth 98, place 1 with 3 worth 234 and place 2 with 4 worth
    // 166.
    for (int place : {3, 1, 2}) {
        const GuildMemberVo& giver = members[place];
        growth.givers.push_back({giver.player_id, giver.player_name, giver.head, 2 + place, 30 + 68.0 * (4 - place)});
    }
}

void sendPackets(Session& session) {
    const GrowthState& growth = growthOf(session);
    session.send(SC_RED_PACKAGE_PANEL{growth.quotas, mapped(growth.packets, &Packet::record), growth.givers});
}

Packet* findPacket(Session& session, const RedPacketId& id) {
    return findIf(growthOf(session).packets, [&id](const Packet& packet) { return packet.record.id == id; });
}

void onGrab(Session& session, const CS_GET_RED_PACKAGE& request) {
    Packet* packet = findPacket(session, request.id);
    // After a grab the state is Grabbed, so a second request for the same packet pays nothing.
    if (!packet || packet->record.state != RedPacketState::CanGrab) return;
    grab(session, *packet);
    const GuildRedPacketCfg& kind = *findRow<ConfigManager::getGuildRedPacketCfg>(packet->record.type);
    // grab has just appended the player's share, so the last entry is the amount to pay.
    payAward(session, {{{currencyOf(kind.assets_type).tid}, packet->grabs.back().num}});
    session.send(SC_UPDATE_RED_PACKAGE{.updateList = {packet->record}});
}

/// Any member can grab a share, the giver too.
void giveBoughtPackets(Session& session, int type, int count) {
    GrowthState& growth = growthOf(session);
    const GuildRedPacketCfg& kind = *findRow<ConfigManager::getGuildRedPacketCfg>(type);
    const Player player(session);
    if (RedPacketQuota* quota = findBy(growth.quotas, &RedPacketQuota::id, type)) quota->count -= count;
    SC_UPDATE_RED_PACKAGE update;
    // addList takes a copy of each record, so it does not matter that the next addPacket may move
    // the packets.
    for (int each = 0; each < count; ++each)
        update.addList.push_back(addPacket(session, type, player.id(), RedPacketState::CanGrab).record);
    session.send(update);

    GuildRedPacketRankVo* giver = findBy(growth.givers, &GuildRedPacketRankVo::player_id, player.id());
    if (!giver)
        giver = &growth.givers.emplace_back(
            GuildRedPacketRankVo{player.id(), player.name(), static_cast<int>(player.get(AttributeDefine::KING_HEAD))});
    // The ranking and the awards grow with the number of packets, but the task below counts once
    // per purchase.
    giver->num += count;
    giver->cost += kind.rmb * count;
    payAward(session, timesOf(kind.awards, count));
    countTask(session, RedPacketTask);
}

bool onPaid(Session& session, const Payment& payment) {
    // The paid item tells both the kind and, by its position among the goods, how many packets
    // were bought. False means that the item is not a red packet.
    for (const auto& [type, kind] : allRows<ConfigManager::getGuildRedPacketCfg>())
        if (const std::optional<int> button = indexOf(kind.goods, payment.payId)) {
            giveBoughtPackets(session, type, kPacketsSold.at(*button));
            return true;
        }
    return false;
}

// A button priced 0 is left out, so the second and third kinds offer one purchase each.
void sellPackets(Session&, SC_PAY_GOODS_LIST& goods) {
    for (const auto& [type, kind] : allRows<ConfigManager::getGuildRedPacketCfg>())
        for (std::size_t button = 0; button < kind.goods.size(); ++button)
            if (const int price = kPacketPrices.at(type - 1).at(button); price > 0)
                goods.list.push_back({.item_id = PayItemId(std::to_string(kind.goods[button])),
                                      .item_type = CHARGE_ITEM_TYPE::DIRECT_PAY,
                                      .item_name = "Red packet",
                                      .money_type = 1,
                                      .amount = price,
                                      .attr2 = std::to_string(kind.goods[button])});
}

/// Another member gives a red packet.
void receiveRedPacket(Session& session, const CommandWords&) {
    const std::vector<GuildMemberVo>& members = guildMembers(session);
    // The giver is the second in the member list, so there must be two.
    require(members.size() >= 2, "Nobody is there to give one.");
    const Packet& packet = addPacket(session, 2, members[1].player_id, RedPacketState::CanGrab);
    session.send(SC_UPDATE_RED_PACKAGE{.addList = {packet.record}});
}

/// Red packets that others give today take the place of yesterday's.
void renewPackets(Session& session) {
    GrowthState& growth = growthOf(session);
    // Taken from a fresh state, so the daily numbers are written down in one place.
    growth.quotas = GrowthState().quotas;
    // Packets whose time has not run out stay, next to the new ones.
    std::erase_if(growth.packets, [&](const Packet& packet) { return isOver(session.now(), packet.record.time); });
    growth.givers.clear();
    // Without this seedPackets would return at once and add nothing for the new day.
    growth.hasPackets = false;
    seedPackets(session);
    sendPackets(session);
}

void beginDay(Session& session) {
    constexpr int kDaily = 1;
    SC_GUILD_CONTRIBUTE_PANEL& donations = growthOf(session).donations;
    // The reset also happens without a guild; the check further down only holds back the messages
    // and the new packets.
    for (GuildContribution& kind : donations.contributions) kind.state = GuildContributeState::Ready;
    for (GuildContribution& box : donations.boxes) box.state = GuildContributeState::Closed;
    donations.progress = 0;
    SC_GUILD_ACTIVE_PANEL& active = growthOf(session).active;
    active.todayExp = 0;
    // Tasks of another type keep their count. The level and the experience saved towards the next
    // one stay as well.
    for (GuildActiveTask& task : active.tasks)
        if (findRow<ConfigManager::getGuildActiveTaskCfg>(task.id)->type == kDaily) task = {task.id, 0, 1};
    if (!isInGuild(session)) return;
    session.send(donations);
    session.send(active);
    renewPackets(session);
}

void beginWeek(Session& session) {
    SC_GUILD_ACTIVE_PANEL& active = growthOf(session).active;
    active.weekExp = 0;
    if (isInGuild(session)) session.send(active);
}

}  // namespace

void sendGuildGrowth(Session& session) {
    const GrowthState& state = growthOf(session);
    // Comes first so that sendPackets below has the day's packets to show.
    seedPackets(session);
    session.send(state.donations);
    session.send(state.skills);
    session.send(state.active);
    sendPackets(session);
}

int guildActivityLevel(Session& session) {
    return growthOf(session).active.level;
}

void seedGuildGrowth(Session& session) {
    GrowthState& growth = growthOf(session);
    // Lets the second packet of the first seeding show a share of the player's own, without paying
    // him for it.
    growth.hasGrabbed = true;
    growth.donations.progress = 1600;
    // Set by hand to fit the 1600 above, as the thresholds are otherwise checked only when someone
    // donates.
    growth.donations.boxes[0].state = GuildContributeState::Ready;
    // At six steps a level, 13 is two full levels and one step, and 7 is one level and one step.
    growth.skills.list = {{JOB::MAGE, 7}, {JOB::WARRIOR, 13}, {JOB::MT, 4}, {JOB::ASSIST, 0}};
    growth.active.level = 2;
    growth.active.exp = 460;
    growth.active.todayExp = 120;
    growth.active.weekExp = 940;
    // Written directly instead of through countTask, which would add experience to the figures
    // above and send the panel.
    for (const int id : {BossTask, ShopTask}) growth.active.tasks[id - 1].count = 1;
}

void forgetGuildGrowth(Session& session) {
    // Clears packets, quotas and the reset price too, so the next guild starts from the defaults
    // and seeds its own packets.
    growthOf(session) = {};
}

void registerGuildGrowth(Script& script) {
    script.onCommand("red_packet", "Guild", {{"A red packet"}}, &receiveRedPacket);
    // Without this the boss fights and shop purchases would not count towards the activity level.
    script.onDeed(&countDeeds);
    onNewDay<&beginDay>(script);
    onNewWeek<&beginWeek>(script);
    script.on<CS_GUILD_ACTIVE_UPGRADE>(&raiseActivity);
    script.on<CS_GUILD_CONTRIBUTE>(&donate);
    script.on<CS_GUILD_CONTRIBUTE_BOX>(&openBox);
    script.on<CS_UPGRADE_GUILD_SKILL>(&raiseSkill);
    script.on<CS_RESET_GUILD_SKILL_PANEL>([](Session& session, const CS_RESET_GUILD_SKILL_PANEL& request) {
        session.send(resetOffer(session, request.type));
    });
    script.on<CS_RESET_GUILD_SKILL>(&resetSkill);

    script.on<CS_RED_PACKAGE_PANEL>([](Session& session, const auto&) { sendPackets(session); });
    script.on<CS_GUILD_RED_PACKAGE_GET_LIST>([](Session& session, const CS_GUILD_RED_PACKAGE_GET_LIST& request) {
        // An id that is no longer listed gets no answer.
        if (const Packet* packet = findPacket(session, request.id))
            session.send(SC_GUILD_RED_PACKAGE_GET_LIST{packet->grabs});
    });
    script.on<CS_GET_RED_PACKAGE>(&onGrab);
    script.amend<SC_PAY_GOODS_LIST>(&sellPackets);
    script.onPaid(&onPaid);
}

}  // namespace standin
