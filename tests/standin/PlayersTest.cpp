/*
 * Plays accounts of the sample world against the server in the same process and checks that what
 * it tells them agrees. Most tests use the Players fixture, which has no client: a request goes in
 * as an encoded frame, and the answers are kept by packet id until a test reads the latest of a
 * kind. Some tests reach past the packets into the session to grow heroes or count items. The hero
 * tests also compare the server's numbers with the client's own rules, and the last one reads the
 * data files alone.
 */
#include "package/activity/ActivityProtocol.h"
#include "package/activity/wish/ActivityWishProtocol.h"
#include "package/arena/ArenaProtocol.h"
#include "package/battle/BattleProtocol.h"
#include "package/chat/ChatProtocol.h"
#include "package/dragon/DragonProtocol.h"
#include "package/dup/temple/DupTempleProtocol.h"
#include "package/dup/tower/DupTowerProtocol.h"
#include "package/friend/FriendProtocol.h"
#include "package/gm/GMProtocol.h"
#include "package/guild/GuildGrowthProtocol.h"
#include "package/guild/GuildProtocol.h"
#include "package/guild/war/GuildWarProtocol.h"
#include "package/heaven/HeavenProtocol.h"
#include "package/hero/AttributeTables.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/Roster.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/jzarena/JZArenaProtocol.h"
#include "package/jzfight/JzFightProtocol.h"
#include "package/login/LoginProtocol.h"
#include "package/ornament/OrnamentProtocol.h"
#include "package/rank/RankProtocol.h"
#include "package/shop/ShopProtocol.h"
#include "package/shop/treasure/LuckyTreasureProtocol.h"
#include "package/skyladder/SkyladderProtocol.h"
#include "package/swornhall/SwornHallProtocol.h"
#include "package/uncommonstep/KingUncommonProtocol.h"
#include "package/uncommonstep/UncommonStepProtocol.h"
#include "package/video/VideoProtocol.h"
#include "package/vip/VIPProtocol.h"
#include "platform/device/FileUtils.h"
#include "standin/People.h"
#include "standin/features/Bag.h"
#include "standin/features/Gear.h"
#include "standin/features/HeroGrowth.h"
#include "standin/features/Kept.h"
#include "standin/features/Player.h"
#include "standin/features/Power.h"
#include "standin/features/Task.h"
#include "standin/features/Times.h"
#include "support/NetFixture.h"
#include "support/SourceRoot.h"
#include "support/TestGame.h"

using namespace testing;

namespace {

/// A player of the sample world, without a client.
class Players : public NetFixture {
protected:
    // The server is a member and already stands when this body runs, so each test begins with the
    // veteran logged in and his first packets heard.
    Players() { enter("veteran"); }

    // Takes a new session on the same server, so what the server keeps for an account lasts from
    // one login to the next. Packets heard earlier stay in _heard until one of the same kind
    // replaces them.
    void enter(const std::string& name) {
        _session = _world.accept();
        _session->logIn(name);
        _session->enter();
        hear();
    }
    template <Packet T>
    void ask(const T& request) {
        // Goes through the same encoding as a real connection, so the request must survive being
        // written and read.
        _session->receive(wire::encodeFrame(request));
        hear();
    }
    void command(const std::string& text) { ask(CS_GM_COMMAND{text}); }
    // Ends a battle that an earlier request has begun. No fight is played in between.
    void win(BATTLE_TYPE type) { ask(CS_BATTLE_AWARD{type}); }
    /// The last such packet of all.
    template <Packet T>
    T heard() {
        // Throws if no packet of this kind has come since the fixture was made, which fails the
        // test at the place where it was expected.
        return wire::decodeBody<T>(_heard.at(T::kPacketId));
    }
    standin::Session& session() { return *_session; }

private:
    // Takes what the session has put out and sorts it by packet id, a later packet replacing an
    // earlier one. The reader lives for one call, so the output has to end with a whole frame.
    void hear() {
        wire::FrameReader frames;
        frames.append(_session->takeOutput());
        while (const auto body = frames.next()) _heard[wire::packetIdOf(*body)] = *body;
    }

    // Declared before the session, so that the server is still there when the session goes.
    standin::Server _world{clock};
    std::shared_ptr<standin::Session> _session;
    std::map<int, std::string> _heard;
};

}  // namespace

/// The client works out the attributes of the player's heroes itself.
TEST(SampleHeroes, EachHasOnePowerAndOneSetOfAttributes) {
    for (const Boot account : {Boot::Veteran, Boot::NewPlayer}) {
        TestGame game({.boot = account});
        standin::Session& session = game.server().session();
        // Raises one hero by a level after the login, so the comparison also covers a change that
        // reaches a running client. settle() comes before the comparison to let the client take it
        // in.
        standin::growHero(session, HeroId("102"), {}, [](ServerHero& hero) { ++hero.hero_level; });
        game.settle();
        for (const ServerHero& hero : standin::ownedHeroes(session)) {
            SCOPED_TRACE("hero " + hero.id.value);
            const auto shown = findHero(hero.id);
            EXPECT_NEAR(standin::powerOf(session, hero), shown->getFight(), 3);
            // Compares the attributes that have an entry in the client's fight config and passes
            // over the rest. The margin of 1 leaves room for rounding.
            for (const auto& [attr, value] : standin::attributesOf(session, hero))
                if (ConfigManager::getHeroAttrFightConfig(attr))
                    EXPECT_NEAR(value, HeroCalculate::calAttr(*shown, attr), 1) << "attribute " << attr;
        }
    }
}

TEST(SampleHeroes, ThoseOfOthersMakeUpTheirPower) {
    TestGame game;
    for (const int place : {0, 20, 49}) {
        const standin::Person& person = standin::people().at(place);
        const std::vector<ServerOtherHero> heroes = standin::heroesOf(person);
        // The person's power is the sum over the line-up alone, while the loop below looks at all
        // the heroes that heroesOf() gives.
        EXPECT_NEAR(sumOf(standin::lineUpOf(person), &ServerOtherHero::hero_fight), person.power, 5);
        // The margin grows with the hero: a power of 400,000 may be off by 200.
        for (const ServerOtherHero& hero : heroes)
            EXPECT_NEAR(AttributeRules::getFight(AttrMap(standin::attributesOf(hero))), hero.hero_fight,
                        hero.hero_fight / 2000);
    }
}

TEST_F(Players, AConsumedHeroLeavesAllThatHeWore) {
    const std::vector<HeroId> ids{HeroId("101"), HeroId("103")};
    // Holds first how many of each item the two heroes wear, and later how many the bag must hold
    // in the end.
    std::map<int, Amount> worn;
    // The lists name their item field differently, so the field is passed along. An item of 0 is
    // an empty place and is not counted.
    const auto add = [&worn](const auto& list, auto tid) {
        for (const auto& entry : list)
            if (const int item = std::invoke(tid, entry); item != 0) ++worn[item];
    };
    for (const HeroId& id : ids) {
        const ServerOtherHero hero = standin::showHero(session(), standin::findHero(session(), id).value());
        add(hero.hero_equip_list, &ServerHeroEquip::item_tid);
        add(hero.hero_rune_list, &HeroRuneInfo::item_tid);
        add(hero.hero_god_list, &HeroHolyEquipInfo::item_tid);
        add(hero.vice_list, &ServerVice::item_tid);
        add(hero.treasure_gems, &ServerGem::item_tid);
        add(hero.hero_stone, &ServerStone::tid);
        add(hero.hero_flag, &ServerOtherFlag::tid);
    }
    // Makes sure that the heroes wear enough different things for the comparison to mean
    // something.
    EXPECT_THAT(worn, SizeIs(Gt(20)));
    // Has to come before the heroes are consumed. With 2 worn and 5 in the bag, the bag must hold
    // 7 afterwards.
    for (auto& [tid, count] : worn) count += standin::heldCount(session(), tid);
    standin::consumeHeroes(session(), ids);
    for (const auto& [tid, count] : worn) EXPECT_EQ(standin::heldCount(session(), tid), count) << tid;
}

TEST_F(Players, StarsOpenAndCloseTheHolesOfTheStoneArray) {
    const HeroId id = standin::giveHero(session(), 30501, 8);
    std::vector<std::size_t> holes;
    // Grows the same hero star by star. The holes open at 9, 11, 12 and 13 stars, and 10 adds
    // none.
    for (int star = 8; star <= 13; ++star) {
        standin::growHero(session(), id, {}, [star](ServerHero& hero) { hero.hero_star = star; });
        holes.push_back(standin::findHero(session(), id)->hero_stone.size());
    }
    EXPECT_THAT(holes, ElementsAre(0, 1, 1, 2, 3, 4));

    const HeroId first("101");
    // The stone sits in the second hole. Back at 9 stars only the first is left, so this stone
    // must return to the bag.
    const int stone = standin::findHero(session(), first)->hero_stone.at(1).tid;
    const Amount held = standin::heldCount(session(), stone);
    standin::growHero(session(), first, {}, [](ServerHero& hero) { hero.hero_star = 9; });
    EXPECT_THAT(standin::findHero(session(), first)->hero_stone, SizeIs(1));
    EXPECT_EQ(standin::heldCount(session(), stone), held + 1) << "it goes with its hole";
}

TEST_F(Players, ABetterCompassFindsSooner) {
    ask(CS_DRAGON_COMPASS_UPGRADE{{HeroId("114"), HeroId("115")}});
    // The five hours that a search still takes pass at 2 in place of 1.5.
    EXPECT_EQ(heard<SC_DRAGON_COMPASS_SLOT_UPDATE>().slots.at(0).explore_remain_time, session().now() + 13'500);
}

/// What he did is there while he plays, and at the next login.
TEST_F(Players, TheirDeedsLast) {
    // The same person is blocked here and challenged further down, so he must be missing from the
    // chat and still stand in the battle record.
    const PlayerId own = standin::Player(session()).id(), blocked = standin::people().at(0).id;

    ask(CS_CHANGE_CITY{2, 201});
    ask(CS_ADD_BLACK{blocked});
    // The seat has to be won before the title can be put on.
    ask(CS_TEMPLE_CHALLENGE{3, 1});
    win(BATTLE_TYPE::StarRiverTemple);
    ask(CS_CHANGE_TITLE{703});
    ask(CS_CHALLENGE{standin::people().at(0).id});
    win(BATTLE_TYPE::Tianti);
    // Opens the way to the fight that follows.
    command("journey_cities 4");
    ask(CS_BATTLE{BATTLE_TYPE::JZ_FIGHT, 13, "1"});
    win(BATTLE_TYPE::JZ_FIGHT);
    standin::growHero(session(), HeroId("104"), {}, [](ServerHero& hero) { hero.hero_star = 13; });

    // From here on a new session answers, and the deeds above must have been kept by the server.
    enter("veteran");
    EXPECT_EQ(heard<SC_CHANGE_CITY>().city, 201);
    // No room may show a message of the blocked player, whichever room he wrote in.
    for (const ChatRoomMessages& room : heard<SC_CHAT_LIST>().rooms)
        for (const ServerChatMessage& message : room.chat_list) EXPECT_NE(message.sender_id, blocked);
    EXPECT_EQ(standin::Player(session()).get(AttributeDefine::KING_TITLE), 703);
    EXPECT_EQ(heard<SC_JOURNEY_INFO>().curFloor, 2);
    ask(CS_HERO_LIST{});
    EXPECT_EQ(heard<SC_HERO_LIST>().heroList.at(0).player_name, standin::Player(session()).name());
    ask(CS_REPORT_LIST{1});
    EXPECT_EQ(heard<SC_VIDEO_LIST>().videoList.back().def_player_info->player_id, blocked);

    // Winning another seat gives up the first one, and the title that hung on it is taken off.
    ask(CS_TEMPLE_CHALLENGE{5, 1});
    win(BATTLE_TYPE::StarRiverTemple);
    EXPECT_EQ(standin::Player(session()).get(AttributeDefine::KING_TITLE), 0) << "it went with the seat";
}

TEST_F(Players, StandWhereTheirRecordsEnd) {
    constexpr int kOwnFights = 1;
    // Two kinds of record answer with the same packet, so this must be read right after its own
    // request and before the next one.
    const auto lastRank = [this] { return heard<SC_VIDEO_LIST>().videoList.front().attack_player_info->rank; };
    ask(CS_CHALLENGE_INFO{});
    ask(CS_REPORT_LIST{kOwnFights});
    EXPECT_EQ(lastRank(), heard<SC_CHALLENGE_INFO>().rank);
    ask(CS_GET_ZZDWS_LOG{kOwnFights});
    EXPECT_EQ(lastRank(), heard<SC_GET_PLAYER_ZZDWS_INFO>().rank);
    ask(CS_JZ_ARENA_VIDEO{JZArenaDefine::RecordList::First});
    EXPECT_EQ(heard<SC_GET_PVP_VIDEO>().matches.front().data_list.at(2), heard<SC_JZ_ARENA_INFO>().rank);

    ask(CS_GET_GUILD_BATTLE_INFO{});
    const auto war = heard<SC_GET_GUILD_BATTLE_INFO>();
    // Each star that the guild's members have won must be one that a tower of the foe has lost.
    EXPECT_EQ(sumOf(war.rank_list, &GuildWarRank::star), sumOf(war.foe_battle_list, &GuildWarTower::getLostStars));

    const standin::Player player(session());
    EXPECT_EQ(player.get(AttributeDefine::KING_DUANWEI), heard<SC_GET_CFDWS_REGULAR_SEASON_INFO>().dan);
}

TEST_F(Players, ClimbTheBoardsAsTheyGoOn) {
    // Asks for the board each time, so that two calls show the rank before and after a deed. The
    // list is kept in a local because findBy() gives a pointer into it.
    const auto rankOn = [this](RankType board) {
        ask(CS_RANK_MY_INFO{board});
        const auto own = heard<SC_RANK_MY_INFO>().info.attr_list;
        return findBy(own, &RankNumber::type, RankAttrKey::Rank)->value;
    };
    const Amount rank = rankOn(RankType::TrialTower);
    ask(CS_BATTLE{BATTLE_TYPE::TowerDup, heard<SC_TOWER_INFO>().curFloor});
    win(BATTLE_TYPE::TowerDup);
    // One more floor overtakes exactly one player, and a better place is a smaller number.
    EXPECT_EQ(rankOn(RankType::TrialTower), rank - 1);

    constexpr int kFloorEvent = 205;
    // The event is opened before its board is asked for.
    ask(CS_ACTIVITY_YUNYING_THEME_INFO{kFloorEvent});
    const Amount inEvent = rankOn(RankType::TIME_LIMIT_TASK);
    // Noted straight in the session, without a battle. The rank must improve, though by how much
    // is left open.
    standin::noteDeed(session(), standin::Deed::AdventureFloor, 2);
    EXPECT_LT(rankOn(RankType::TIME_LIMIT_TASK), inEvent);
    ask(CS_PREVIEW_AWARD{kFloorEvent});
    // The preview and the board show the same rank by two ways and must not differ.
    EXPECT_EQ(heard<SC_PREVIEW_AWARD>().selfRank, rankOn(RankType::TIME_LIMIT_TASK));

    EXPECT_GT(rankOn(RankType::NKTrials_3), 0);
    command("camp_trial");
    EXPECT_EQ(rankOn(RankType::NKTrials_4), 0);
}

TEST_F(Players, WhoJoinAGuildFindItAsItsListSays) {
    enter("novice");
    ask(CS_GUILD_LIST{"Open Gate"});
    // A copy from before the player joins. The counts below are compared with it, so the new
    // member makes the difference of one.
    const GuildVo listed = heard<SC_GUILD_LIST>().list.at(0);
    ask(CS_GUILD_APPLY{GuildApplyAction::Apply, listed.guild_id});
    const std::vector<GuildMemberVo> members = heard<SC_GUILD_MEMBER_LIST>().list;
    EXPECT_EQ(std::ssize(members), listed.member + 1);
    EXPECT_EQ(standin::Player(session()).get(AttributeDefine::KING_GUILD_MEMBER_NUM), std::ssize(members));
    const auto isMaster = [](const GuildMemberVo& member) { return member.position == GUILD_POSITION::MASTER; };
    // Exactly one member may be master, and it must be the one whom the list named.
    EXPECT_THAT(mapped(filtered(members, isMaster), &GuildMemberVo::player_name), ElementsAre(listed.master_name));
    for (const GuildMemberVo& member : members) {
        // The player's own entry is left out; the question is whether the others know their guild.
        if (member.player_id == standin::Player(session()).id()) continue;
        ask(CS_GET_PLAYER_INFO{member.player_id});
        EXPECT_EQ(heard<SC_GET_PLAYER_INFO>().guild_name, listed.guild_name) << member.player_name;
    }
    ask(CS_RANK_MY_INFO{RankType::Guild});
    const auto board = heard<SC_RANK_MY_INFO>().info.attr_list;
    EXPECT_EQ(findBy(board, &RankNumber::type, RankAttrKey::GuildMemberNum)->value, std::ssize(members));
}

/// Neither on joining nor after midnight has anybody taken one for the player.
TEST_F(Players, TakeTheirRedPacketsThemselves) {
    // Reads the latest panel without asking for it. After midnight the server must therefore have
    // sent a new one by itself, as nothing but a ping is asked.
    const auto states = [this] { return mapped(heard<SC_RED_PACKAGE_PANEL>().packetList, &GuildRedPacketVo::state); };
    EXPECT_EQ(std::ranges::count(states(), RedPacketState::Grabbed), 1) << "the veteran's first";
    for (const auto account : {"veteran", "novice"}) {
        SCOPED_TRACE(account);
        enter(account);
        ask(CS_GUILD_APPLY{GuildApplyAction::Apply, GuildId("3008")});
        // How many were taken before midnight is not checked, but shown if the count afterwards is
        // wrong.
        const auto taken = std::ranges::count(states(), RedPacketState::Grabbed);
        clock.advance(standin::kDay);
        ask(CS_SYS_PING{});
        EXPECT_EQ(std::ranges::count(states(), RedPacketState::Grabbed), 0) << taken;
        // It is not enough that none is taken: at least two must be there to grab.
        EXPECT_GE(std::ranges::count(states(), RedPacketState::CanGrab), 2);
    }
}

TEST_F(Players, NewOnesFindTowersAndPrayersAsTheyOpen) {
    enter("novice");
    EXPECT_EQ(heard<SC_HIGH_TOWER_INFO>().times, 0);
    // The shop and the stars are filled from the first login, although there are no tries yet.
    EXPECT_FALSE(heard<SC_HIGH_TOWER_SHOP_INFO>().list.empty());
    EXPECT_FALSE(heard<SC_HIGH_TOWER_STAR_INFO>().list.empty());
    // Puts the novice just before the floor whose victory gives the first tries.
    command("tower_floor 155");
    ask(CS_BATTLE{BATTLE_TYPE::TowerDup, 155});
    win(BATTLE_TYPE::TowerDup);
    EXPECT_GT(heard<SC_HIGH_TOWER_INFO>().times, 0);

    EXPECT_EQ(heard<SC_HEAVEN_PRAY_INFO>().pools.back().pray_id, 1);
    command("heaven 4");
    // The first pools come with the login and the later ones as an update, so the two checks read
    // different packets.
    EXPECT_EQ(heard<SC_HEAVEN_PRAY_LIST_UPDATE>().pools.back().pray_id, 2);
}

TEST_F(Players, NewOnesHaveClaimedBoughtAndFoughtNothing) {
    enter("novice");
    EXPECT_THAT(heard<SC_RANK_TASK_AWARD_INFO>().tasks,
                Each(Field(&RankTaskAwardVo::state, Ne(ITEM_AWARD_STATE::Got))));
    EXPECT_EQ(heard<SC_ARENA_INFO>().challengeTimes, 0);
    ask(CS_RANK_INFO{RankType::Arena});
    // The score is expected last in the list. Type and value are compared together, so another
    // number that happens to be 1000 does not pass. A player without a fight starts from that
    // score.
    const RankNumber score = heard<SC_RANK_MY_INFO>().info.attr_list.back();
    EXPECT_EQ(std::pair(score.type, score.value), std::pair(RankAttrKey::ArenaScore, Amount{1000}));
    ask(CS_SHOP_INFO{SHOP_TYPE::Item_Shop});
    EXPECT_THAT(heard<SC_SHOP_INFO>().list, Each(Field(&ShopItemVo::buy_count, 0)));
    ask(CS_PRIVILEGE_SHOP_INFO{});
    EXPECT_THAT(heard<SC_PRIVILEGE_SHOP_INFO>().list, Each(Field(&ChargeGiftVo::times, 0)));
    ask(CS_PAY_DATA{});
    // The first payment must still lie ahead for each offer.
    EXPECT_THAT(heard<SC_PAY_DATA>().list, Each(Field(&ChargePayVo::is_first, true)));
    EXPECT_THAT(heard<SC_SEND_TREASURE_INFO>().list, Each(Field(&LuckyTreasureVo::luck, 0)));
    ask(CS_HISTORY_LIST{});
    EXPECT_THAT(heard<SC_VIDEO_LIST>().videoList, IsEmpty());
}

/// Otherwise what the player does there is gone at the next login.
TEST_F(Players, WhatIsKeptBeginsForNewPlayersToo) {
    // A copy, because enter() replaces the session that holds the set.
    const std::set<int> veterans = session().state<standin::KeptPackets>().ids;
    enter("novice");
    const std::set<int> own = session().state<standin::KeptPackets>().ids;
    for (const int id : veterans) {
        const std::string_view name = session().server().script().catalogue().withId(id).packetName;
        // The one packet that a new player may lack, as it belongs to an activity that just the
        // veteran has.
        const bool isOfVeteransActivity = name == SC_GET_ACTIVITY_RED_BAG_INFO::kPacketName;
        EXPECT_TRUE(own.contains(id) || isOfVeteransActivity) << name;
    }
}

namespace {

// Walks down through arrays and objects to any depth. The value of a player_name is handed to
// check and not searched further; plain values end the walk.
void forEachName(const Json& json, const std::function<void(const std::string&)>& check) {
    if (json.isArray())
        for (const Json& element : json.elements()) forEachName(element, check);
    if (json.isObject())
        for (const auto& [key, value] : json.members())
            key == "player_name" ? check(value.asText()) : forEachName(value, check);
}

}  // namespace

// Goes through the JSON files in all folders below the data. A name must be one run of Latin
// letters, so an empty one or one with a space or a digit fails.
TEST(SampleNames, CanBeTyped) {
    for (const auto& file : std::filesystem::recursive_directory_iterator(sourceRoot() / "standin/data"))
        if (file.path().extension() == ".json")
            forEachName(Json::parse(readFile(file.path()).value()),
                        [](const std::string& name) { EXPECT_THAT(name, MatchesRegex("[A-Za-z]+")); });
}
