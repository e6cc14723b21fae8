#include "package/activity/ActivityProtocol.h"
#include "package/activity/board/ActivityBoardProtocol.h"
#include "package/activity/boss/ActivityBossProtocol.h"
#include "package/activity/collection/ActivityCollectionProtocol.h"
#include "package/activity/herorise/ActivityHeroRiseProtocol.h"
#include "package/activity/magicbox/ActivityMagicBoxProtocol.h"
#include "package/activity/pick/FlipCardProtocol.h"
#include "package/activity/score/ActivityScoreProtocol.h"
#include "package/activity/sevengoals/ActivitySevenGoalsProtocol.h"
#include "package/battle/BattleProtocol.h"
#include "package/beauty/BeautyProtocol.h"
#include "package/beautybattle/BeautyBattleProtocol.h"
#include "package/champion/ChampionProtocol.h"
#include "package/crossboss/CrossBossProtocol.h"
#include "package/doraduze/DorAduzeProtocol.h"
#include "package/gm/GMProtocol.h"
#include "package/guild/war/GuildWarProtocol.h"
#include "package/jzfight/JzFightProtocol.h"
#include "package/login/LoginProtocol.h"
#include "package/mail/MailProtocol.h"
#include "package/nationalwar/pass/NationalWarPassProtocol.h"
#include "package/onhook/OnHookProtocol.h"
#include "package/ornament/OrnamentProtocol.h"
#include "package/recruit/RecruitProtocol.h"
#include "package/shop/elf/ElfShopProtocol.h"
#include "package/shop/treasure/LuckyTreasureProtocol.h"
#include "package/skyladder/SkyladderProtocol.h"
#include "package/teamarena/TeamArenaProtocol.h"
#include "package/uncommonstep/UncommonStepProtocol.h"
#include "platform/device/FileUtils.h"
#include "standin/People.h"
#include "standin/Tables.h"
#include "standin/features/Formation.h"
#include "standin/features/Task.h"
#include "standin/features/Times.h"
#include "support/SampleWorld.h"

// What the screens promise, the sample world keeps.

using namespace testing;
using standin::Season, standin::Session;

namespace {

// Visits an object before whatever lies inside it and goes down through members and elements
// alike, so a goal is found at whatever depth it is kept. Texts, numbers and null end the descent
// without a visit.
void forEachObject(const Json& json, const std::function<void(const Json&)>& visit) {
    if (json.isObject()) visit(json);
    if (json.isObject())
        for (const auto& [name, value] : json.members()) forEachObject(value, visit);
    if (json.isArray())
        for (const Json& element : json.elements()) forEachObject(element, visit);
}

/// In packets that have come.
void forEachObject(standin::Server& world, const std::vector<std::string>& packets,
                   const std::function<void(const Json&)>& visit) {
    // The types are known only at run time: the number in the packet finds its TypeInfo, which
    // creates an empty record for the decoder to fill. As JSON the record can be searched by field
    // name, whatever packet it came in.
    for (const std::string& packet : packets) {
        const TypeInfo& type = world.script().catalogue().withId(wire::packetIdOf(packet));
        const std::shared_ptr<void> record = type.create();
        wire::decodeBody(packet, type, record.get());
        forEachObject(writeJson(type, record.get()), visit);
    }
}

// Takes as a goal whatever object in the data files has both a jump and a max_progress, and wants
// at least one of its params to name a deed.
TEST_F(SampleWorldTest, EveryGoalWithAWayToItNamesWhatMovesIt) {
    constexpr int kDeedParam = 60;
    // Two ranges count as deeds, both ends included. What is not an integer is read as 0, which
    // lies below the first range.
    const auto isDeed = [](const Json& value) {
        const auto deed = value.isInteger() ? value.asInteger() : 0;
        return (deed >= 1 && deed <= static_cast<int>(standin::Deed::AdventureFloor)) ||
               (deed >= static_cast<int>(standin::Deed::Level) &&
                deed <= static_cast<int>(standin::Deed::ContestHeroes));
    };
    int goals = 0;
    for (const auto& file : std::filesystem::recursive_directory_iterator(standin::dataFolder())) {
        if (file.path().extension() != ".json") continue;
        forEachObject(Json::parse(readFile(file.path()).value_or("")), [&](const Json& goal) {
            if (goal["jump"].isNull() || goal["max_progress"].isNull()) return;
            ++goals;
            bool isMoved = false;
            // A param is either the bare number of a deed or an object of type 60 with the deed as
            // its value. {"type": 60, "value": 1} counts, since 1 opens the first range; with type
            // 61 the same value would not. A param_list that is no array is taken as empty, and
            // the goal fails.
            for (const Json& param : goal["param_list"].isArray() ? goal["param_list"].elements() : Json::Array())
                isMoved = isMoved || isDeed(param) || (param["type"] == Json(kDeedParam) && isDeed(param["value"]));
            EXPECT_TRUE(isMoved) << file.path().filename() << ": " << goal.dump();
        });
    }
    // The checks sit inside the search, so they would pass unseen if the folder or the field names
    // changed and no goal was found.
    EXPECT_GT(goals, 100);
}

// Notes the deeds before the first request for an activity's page and asks for the pages
// afterwards. Progress must run from the moment of the deed, not from the moment someone looks.
TEST_F(SampleWorldTest, WhatIsDoneBeforeTheFirstLookCounts) {
    constexpr Amount kPlenty = 100'000'000;
    constexpr int kDeedParam = 60;
    int counted = 0;
    for (const int season : std::views::iota(0, static_cast<int>(standin::kSeasonNames.size()))) {
        enter(static_cast<Season>(season));
        std::set<int> activities;
        // The ids have to be read before packets is cleared below. An activity that is updated
        // twice is still asked about once.
        for (const std::string& packet : packets)
            if (wire::packetIdOf(packet) == SC_ACTIVITY_YUNYING_UPDATE::kPacketId)
                for (const ServerActivity& activity : wire::decodeBody<SC_ACTIVITY_YUNYING_UPDATE>(packet).list)
                    activities.insert(activity.id);
        activities.erase(ActivityDefine::SevenGoal);  // whose tasks of a later day begin on that day
        using enum standin::Deed;
        // Both ends of the ranges are included, and the loop counts in int because an enumerator
        // has no increment. The amount must reach whatever a goal asks for, or that goal would
        // stay in state 0 and fail below.
        for (const auto& [first, last] : {std::pair(QuickFight, AdventureFloor), {Level, TenStarHeroes}})
            for (int deed = static_cast<int>(first); deed <= static_cast<int>(last); ++deed)
                standin::noteDeed(*session, static_cast<standin::Deed>(deed), kPlenty);
        // Takes in whatever the deeds have pushed, so that the clear in the loop drops it and only
        // answers are examined.
        receive();
        for (const int id : activities) {
            packets.clear();
            // The id does not tell which kind of page it has, so it is asked for in three ways and
            // the search goes through whatever comes back.
            send(CS_ACTIVITY_YUNYING_THEME_INFO{id});
            send(CS_YUNYING_TWICE_TASK{id});
            send(CS_SEND_SPRING_PLACE_TASK{id});
            forEachObject(world, packets, [&](const Json& goal) {
                if (!goal["param_list"].isArray()) return;
                for (const Json& param : goal["param_list"].elements()) {
                    if (param["type"] != Json(kDeedParam)) continue;
                    ++counted;
                    EXPECT_FALSE(goal["state"] == Json(0)) << standin::kSeasonNames[season] << id << goal.dump();
                }
            });
        }
    }
    EXPECT_GT(counted, 100);

    enter(Season::Opening);
    const auto sevenGoals = last<SC_SEVEN_TARGET_DATA>();
    // The comparison holds both ways. With curDay 1, a task of day 2 that has already left NotGet
    // fails just as an untouched task of day 1 does.
    for (const GoalMissionTypeVo& day : sevenGoals.days)
        for (const GoalVo& tab : day.day_list)
            for (const ActivityProgressVo& task : tab.task_list)
                EXPECT_EQ(task.state == ITEM_AWARD_STATE::NotGet, day.id > sevenGoals.curDay) << task.id;
    enter(Season::Autumn);
    // The same rule by key: tasks up to keyIndex 101 have moved on, while those from 102 are still
    // NotGet in spite of the deeds.
    for (const WenjiTask& task : last<SC_SEND_YUNYING_WEN_JI_BACK>().tasks)
        EXPECT_EQ(task.taskState == ITEM_AWARD_STATE::NotGet, task.keyIndex > 101) << task.taskId;
}

/// Also when nobody has looked meanwhile.
TEST_F(SampleWorldTest, TheTasksOfADayLeaveOutTheDayBefore) {
    const auto expectDone = [](const auto& goals, bool isDone) {
        for (const auto& goal : goals) EXPECT_EQ(goal.cur_progress > 0, isDone) << goal.id;
    };
    // Does the deeds first and lets the day end afterwards, without asking for a page in between.
    // The ping is the first thing the server hears on the new day.
    const auto waitADay = [this](Season season) {
        enter(season);
        using enum standin::Deed;
        for (const standin::Deed deed :
             {QuickFight, Chest, StageBoss, Recruit, HeroLevel, ItemShop, Victory, CoinsEarned})
            standin::noteDeed(*session, deed);
        clock.advance(standin::kDay);
        send(CS_SYS_PING{});
    };
    waitADay(Season::Winter);
    send(CS_ACTIVITY_YUNYING_THEME_INFO{7});
    expectDone(last<SC_ACTIVITY_YUNYING_PROGRESS_INFO>().list, false);
    waitADay(Season::Autumn);
    send(CS_ACTIVITY_YUNYING_THEME_INFO{556});
    expectDone(last<SC_YUNYING_DYNASTY_INFO>().list, false);
    waitADay(Season::Opening);
    send(CS_ACTIVITY_YUNYING_THEME_INFO{706});
    // Only the day's list starts again from 0. The week's list counts the same deeds for longer,
    // so its progress must still be there.
    expectDone(last<SC_RISING_DATA>().day_task, false);
    expectDone(last<SC_RISING_DATA>().week_task, true);
}

// Runs the same course twice, once with the player staying in the game and once with a new login
// after the wait. Both times what was used up must be back.
TEST_F(SampleWorldTest, WhatCountsDownComesBackInTheGameAndAtTheNextLogin) {
    using namespace RecruitDefine;
    for (const bool isAway : {false, true}) {
        SCOPED_TRACE(isAway ? "at the next login" : "in the game");
        enter();
        const int boss = last<SC_CROSS_BOSS_INFO>().openBossId;
        send(CS_RECRUIT_HERO{RECRUIT_TYPE_ADVANCE, RECRUIT_EXTRACT_FREE});
        // The free recruit is used up here, so the last pool now has a time at which the next one
        // comes. 0 stands for nothing to wait for, as the checks after the wait expect.
        EXPECT_NE(last<SC_RECRUIT_INFO>().pools.back().free_end_time, 0);
        send(CS_ELF_REFRESH{});
        send(CS_BEAUTY_SLIM{.kind = BeautySlimKind::Energy});
        send(CS_REFRESH_TREASURE{LuckyTreasure::Ordinary});
        EXPECT_NE(last<SC_REFRESH_TREASURE>().free_time, 0);

        clock.advance(3 * standin::kDay);
        // Here the two passes differ: an entry sends the state anew, while at a ping the changes
        // must be pushed to a player who is already there.
        if (isAway)
            enter();
        else
            send(CS_SYS_PING{});
        EXPECT_EQ(last<SC_RECRUIT_INFO>().pools.back().free_end_time, 0);
        const auto elf = last<SC_UPDATE_ELF_INFO>();
        // A full stock has no next one to wait for, so freeCount at its maximum and leftTime 0
        // belong together.
        EXPECT_THAT(elf,
                    AllOf(Field(&SC_UPDATE_ELF_INFO::freeCount, elf.freeMax), Field(&SC_UPDATE_ELF_INFO::leftTime, 0)));
        const auto energy = last<SC_BEAUTY_ENERGY_INFO>();
        EXPECT_EQ(energy.energy, energy.maxEnergy);
        EXPECT_EQ(last<SC_UPDATE_FREE_TIME>().free_time, 0);
        EXPECT_NE(last<SC_CROSS_BOSS_INFO>().openBossId, boss);
    }
    EXPECT_THAT(last<SC_TITLE_INFO>().list, Not(Contains(Field(&ServerOrnament::id, 4)))) << "its time was over";
}

// Separates what lasts a day from what lasts a month: the like and the used fast fight are reset
// after one day, while the purchase of the journey stays until the month turns.
TEST_F(SampleWorldTest, ANewDayAndANewMonthBeginAfresh) {
    enter();
    send(CS_FAVOURS{1});
    EXPECT_TRUE(last<SC_HERO_LIST>().heroList.front().is_like);
    send(CS_ON_HOOK_GET_AWARD{OnHookDefine::GetAwardType::FastFight});
    EXPECT_EQ(last<SC_ON_HOOK_VIP>().freeTimes, 0);
    world.script().deliver(*session, {last<SC_JOURNEY_COURSE>().payId});

    clock.advance(standin::kDay);
    send(CS_SYS_PING{});
    last<SC_EVERYDAY_RESET_NOTICE>();
    EXPECT_FALSE(last<SC_HERO_LIST>().heroList.front().is_like);
    EXPECT_EQ(last<SC_ON_HOOK_VIP>().freeTimes, 1);
    EXPECT_EQ(last<SC_JOURNEY_UPDATE_BUY_STATE>().isBuy, 1);

    packets.clear();
    // With the day before, this makes 31 days since the purchase. No month is longer, so the first
    // of a month has been passed whatever day the test began on.
    clock.advance(30 * standin::kDay);
    send(CS_SYS_PING{});
    last<SC_JOURNEY_CROSS_MONTH>();
    EXPECT_EQ(last<SC_JOURNEY_COURSE>().isBuy, 0);
}

/// Whoever is met in several places has the same id, head, level and figure everywhere.
TEST_F(SampleWorldTest, EveryPacketTellsTheSameOfAPlayer) {
    int met = 0;
    // Compares one entry with the person whose name it carries. Packets call the same thing by
    // different names, so each group lists several, and the entry is held to whichever of them it
    // has.
    const auto check = [&](const Json& entry, const standin::Person& person, const std::string& packet) {
        const auto expect = [&](std::initializer_list<const char*> fields, const Json& value) {
            // The number of a message or the like is no player's id.
            for (const char* field : fields)
                if (entry[field].isText() == value.isText() && !entry[field].isNull())
                    EXPECT_EQ(entry[field].dump(), value.dump())
                        << packet << " has another " << field << " for " << person.name;
        };
        expect({"player_id", "id", "sender_id"}, person.id.value);
        // Where a skin goes with it, a figure is meant.
        expect({"player_head", "head", "head_id", "sender_head"},
               entry["fashion_id"].isNull() ? person.head : person.avatar);
        expect({"player_lvl", "player_level", "level", "lvl"}, person.level);
        expect({"image", "player_image"}, person.avatar);
        ++met;
    };
    const auto checkAll = [&] {
        // Takes the packets out and leaves the list empty, so the next call meets none of them
        // again.
        for (const std::string& packet : std::exchange(packets, {})) {
            // The type is needed for the packet's name in the message, so the decoding is done
            // here and not by the helper for packets.
            const TypeInfo& type = world.script().catalogue().withId(wire::packetIdOf(packet));
            const std::shared_ptr<void> record = type.create();
            wire::decodeBody(packet, type, record.get());
            forEachObject(writeJson(type, record.get()), [&](const Json& entry) {
                // A person is recognised by name alone. An entry whose name is not text, or
                // belongs to nobody among the people, is left out.
                for (const char* name : {"player_name", "name", "sender_name"})
                    if (const standin::Person* person =
                            entry[name].isText()
                                ? findBy(standin::people(), &standin::Person::name, entry[name].asText())
                                : nullptr)
                        check(entry, *person, std::string(type.packetName));
            });
        }
    };
    enter(Season::Contests);
    checkAll();
    // Whatever has lists: the first of each kind.
    for (const auto& [id, type] : world.script().catalogue().packets()) {
        const std::string_view name = type->packetName;
        // Requests are chosen by a word anywhere in their name: CS_BATTLE_VIDEO is sent because of
        // VIDEO, CS_BATTLE has none of the words and is skipped, and SC_ packets are skipped for
        // their prefix.
        const auto isPart = [name](const char* word) { return name.find(word) != std::string_view::npos; };
        constexpr std::array kWords{"INFO", "LIST", "RANK", "RECORD", "LOG", "VIDEO", "REPORT"};
        if (!name.starts_with("CS_") || std::ranges::none_of(kWords, isPart)) continue;
        // With no type known at compile time, the request is built by way of JSON: an empty record
        // is written out, changed and read back in.
        const std::shared_ptr<void> request = type->create();
        Json fields = writeJson(*type, request.get());
        // Sets only the integers at the top level to 1. Texts, lists and nested values keep their
        // defaults.
        for (auto& [field, value] : fields.members())
            if (value.isInteger()) value = Json(1);
        readJson(fields, *type, request.get());
        session->receive(wire::encodeFrame(*type, request.get()));
        receive();
        checkAll();
    }
    EXPECT_GT(met, 500);
}

/// Each page that has something for every day.
TEST_F(SampleWorldTest, EachDayOpensTheNextAward) {
    for (const auto& [activityId, season] :
         {std::pair(10, Season::Opening), {532, Season::Spring}, {687, Season::Autumn}, {719, Season::Summer}}) {
        SCOPED_TRACE(activityId);
        // Asks for the page at each call, because the states are read from the answer and an
        // earlier one would show the day before.
        const auto countClaimable = [&] {
            send(CS_ACTIVITY_YUNYING_THEME_INFO{activityId});
            return std::ranges::count(last<SC_ACTIVITY_YUNYING_PROGRESS_INFO>().list, ITEM_AWARD_STATE::CanGet,
                                      &ActivityProgressVo::state);
        };
        enter(season);
        // Nothing is claimed between the two counts, so yesterday's award is still among them and
        // the number must grow by exactly one, from 1 to 2 for example.
        const auto before = countClaimable();
        clock.advance(standin::kDay);
        enter(season);
        EXPECT_EQ(countClaimable(), before + 1);
    }
}

/// Hour by hour: whatever the screens count down to is still ahead.
TEST_F(SampleWorldTest, EveryStageGivesWayToTheNext) {
    enter(Season::Contests);
    send(CS_GM_COMMAND{"champion 4"});
    // Forty hourly steps take in each hour of the day at least once. At each of them the stage
    // must already have given way to the next: a timestamp equal to now fails.
    for (int hour = 0; hour < 40; ++hour) {
        clock.advance(standin::kHour);
        send(CS_SYS_PING{});
        const auto now = session->now();
        EXPECT_GT(last<SC_UPDATE_CHAMPION_STAGE>().stage_timestamp, now);
        EXPECT_GT(last<SC_PUSH_HZ_STAGE>().timestamp, now);
        EXPECT_GT(last<SC_PUSH_ZHLS_STAGE>().timestamp, now);
        EXPECT_GT(last<SC_CROSS_GUILD_BATTLE_STATE>().time, now);
        EXPECT_GT(last<SC_BEAUTY_BATTLE_INFO>().stageEndTime, now);
        EXPECT_GT(last<SC_NATIONAL_TASK>().endTimes.front(), now);
    }
    // This test has not emptied packets since the entry, so the check covers the forty hours as a
    // whole.
    EXPECT_TRUE(std::ranges::none_of(packets, [](const std::string& packet) {
        return wire::packetIdOf(packet) == SC_BEAUTY_BATTLE_AREA_INFO::kPacketId;
    })) << "it greets the player wherever he is";
}

TEST_F(SampleWorldTest, WhatEndedMeanwhileIsOverAtTheNextLogin) {
    enter(Season::Contests);
    for (const char* step : {"doraduze 5", "team_arena team", "team_arena 2"}) send(CS_GM_COMMAND{step});
    // Five days pass without a ping, so the stages have run out behind the player's back and the
    // entry alone has to bring them up to date.
    clock.advance(5 * standin::kDay);
    enter(Season::Contests);
    EXPECT_EQ(last<SC_GET_CHAMPION_BASE_INFO>().state, ChampionDefine::Champion_State::Close);
    EXPECT_EQ(last<SC_PUSH_HZ_STAGE>().stage, DorAduzeDefine::Stage::End);
    EXPECT_EQ(last<SC_TEAM_ARENA_LEAVE_TEAM>().result, kSuccess) << "a new season has new teams";
    EXPECT_GT(last<SC_GET_CFDWS_REGULAR_SEASON_INFO>().end_time, session->now());
}

TEST_F(SampleWorldTest, ARankingPaysByMailWhenItsTimeIsOver) {
    std::set<std::string> titles;
    // Goes day by day with a ping on each, so that the end of each day is met in turn and not
    // leapt over. Titles are gathered after the wait; in a set it does no harm to read the same
    // mail twice.
    const auto waitDays = [&](int days) {
        for (int day = 0; day < days; ++day) {
            clock.advance(standin::kDay);
            send(CS_SYS_PING{});
        }
        for (const std::string& packet : packets)
            if (wire::packetIdOf(packet) == SC_MAIL_UPDATE::kPacketId)
                for (const ServerMail& mail : wire::decodeBody<SC_MAIL_UPDATE>(packet).mails) titles.insert(mail.title);
    };
    enter(Season::Games);
    send(CS_ACTIVITY_YUNYING_THEME_INFO{622});
    send(CS_TAOTIE_COME_DAILY_RANK_INFO{622});
    standin::putLineUp(*session, Formation_Type::ActivityTaotieBoss, {{2, 101}});
    for (const char* step : {"taotie come", "taotie leave"}) send(CS_GM_COMMAND{step});
    send(CS_BATTLE{BATTLE_TYPE::CrossBoss});
    waitDays(1);
    enter(Season::Contests);
    // Fourteen days hold the end of a week twice, whichever weekday the wait begins on.
    waitDays(14);
    // Other mails may come as well; these nine must be among them, in any order.
    EXPECT_THAT(titles, IsSupersetOf({"The Taotie's day", "Yesterday's boss", "The arena's day", "The arena's week",
                                      "The endless trial", "The camp's trial", "Sky Ladder",
                                      "The season of the Nine Provinces", "The season of the contest"}));
}

TEST_F(SampleWorldTest, TheTopOfTheLadderAndTheHardestMonthAreNoEnd) {
    enter();
    send(CS_CHALLENGE{standin::people().front().id});
    send(CS_ONE_KEY{});
    send(CS_CHALLENGE_INFO{});
    // At rank 1 there is nobody above to challenge, so an empty list is the right answer.
    EXPECT_EQ(last<SC_CHALLENGE_INFO>().rank, 1);
    EXPECT_THAT(last<SC_CHALLENGE_INFO>().heroList, IsEmpty());

    for (int month = 0; month < 6; ++month) send(CS_GM_COMMAND{"journey_month"});
    // The ladder's challenge may have left a battle of its own in the list. Clearing it makes sure
    // that the one read below answers this request.
    packets.clear();
    send(CS_BATTLE{BATTLE_TYPE::JZ_FIGHT, 1, "1"});
    EXPECT_EQ(last<SC_BATTLE>().battleType, BATTLE_TYPE::JZ_FIGHT);
}

TEST_F(SampleWorldTest, AMatchIsFoughtAsItsCardShowsIt) {
    enter(Season::Contests);
    // Moves the contest on until the player has a match, as the list asked for next must hold one:
    // at(0) throws if it is empty.
    for (const char* step : {"champion 7", "champion next", "champion next"}) send(CS_GM_COMMAND{step});
    send(CS_GET_MY_COMPETITION_INFO{});
    const ChampionVsInfoVo match = last<SC_GET_MY_COMPETITION_INFO>().vs_list.at(0);
    send(CS_BATTLE_VIDEO{match.battle_id});
    const auto battle = last<SC_BATTLE>();
    // Goes through the units of one side and looks each of them up on the card. Player 1's card
    // belongs to the left side and player 2's to the right.
    const auto expectShown = [&](const ChampionVsPlayerInfoVo& card, const std::optional<BattlePlayerInfo>& player,
                                 BattleSide side) {
        SCOPED_TRACE(card.player_name);
        EXPECT_EQ(player->fomation, card.formation);
        for (const BattleElement& unit : battle.elementList) {
            if (unit.side != side) continue;
            // A dragon is not looked for among the heroes in deploy. Its level stands in a field
            // of its own, so it is dealt with before the search.
            if (unit.type == BattleUnitKind::Dragon) {
                EXPECT_EQ(unit.level, card.dragon_level);
                continue;
            }
            const ServerChampionHero* hero = findBy(card.deploy, &ServerChampionHero::hero_tid, HeroTid(unit.tid));
            // Leaves the lambda when the card lacks the hero, since the next check reads through
            // the pointer. The other side is still examined.
            ASSERT_TRUE(hero) << unit.tid;
            EXPECT_EQ(hero->hero_level, unit.level);
        }
    };
    expectShown(match.vs_player_1, battle.attack_player_info, BATTLE_LEFT);
    expectShown(match.vs_player_2, battle.def_player_info, BATTLE_RIGHT);
}

TEST_F(SampleWorldTest, ContestsTakeTheirTimeAndPayByMail) {
    enter(Season::Contests);
    send(CS_GM_COMMAND{"champion 1"});
    EXPECT_GT(last<SC_UPDATE_CHAMPION_STAGE>().stage_timestamp, session->now());
    for (const char* end : {"champion end", "doraduze 6", "beauty_battle 5"}) {
        SCOPED_TRACE(end);
        // Without this, the mail of the contest before could be taken for the one that belongs to
        // this end.
        packets.clear();
        send(CS_GM_COMMAND{end});
        // ElementsAre with a single matcher asks for exactly one mail in the last update, and that
        // mail must have something attached.
        EXPECT_THAT(last<SC_MAIL_UPDATE>().mails, ElementsAre(Field(&ServerMail::attach_list, Not(IsEmpty()))));
    }
}

TEST_F(SampleWorldTest, TheChampionshipBeginsWhenItWasAnnounced) {
    enter();
    const std::int64_t announced = last<SC_GET_CHAMPION_BASE_INFO>().begin_time;
    clock.advance(standin::kDay);
    send(CS_GET_CHAMPION_BASE_INFO{});
    EXPECT_EQ(last<SC_GET_CHAMPION_BASE_INFO>().begin_time, announced);
    // Advances by just what is left, so the clock stands on the announced second itself. Had the
    // beginning been three days away at first, one has passed and two are added here. It must lie
    // at least a day ahead for this to work.
    clock.advance(static_cast<double>(announced - session->now()));
    send(CS_SYS_PING{});
    EXPECT_EQ(last<SC_GET_CHAMPION_BASE_INFO>().state, ChampionDefine::Champion_State::Doing);
}

/// An activity with something to claim has a red dot, and whoever has claimed all has put it out.
TEST_F(SampleWorldTest, ARedDotGoesOutWithTheLastAward) {
    // Packs for sale, and a ranking that has ended.
    constexpr std::array kWithoutAwards{6, 13, 568, 201};
    // Holds the latest num sent for an activity, by its id; a later update replaces an earlier
    // one.
    std::map<int, int> reds;
    const auto readReds = [&] {
        for (const std::string& packet : packets)
            if (wire::packetIdOf(packet) == SC_ACTIVITY_YUNYING_UPDATE::kPacketId)
                for (const ServerActivity& activity : wire::decodeBody<SC_ACTIVITY_YUNYING_UPDATE>(packet).list)
                    reds[activity.id] = activity.num;
        packets.clear();
    };
    // In whatever the activity's record holds.
    const auto findClaimable = [&](int activityId) {
        // The first call keeps the updates still waiting and empties the list, so that only the
        // answers are searched. The second keeps updates that came along with those answers.
        readReds();
        send(CS_ACTIVITY_YUNYING_THEME_INFO{activityId});
        send(CS_YUNYING_TWICE_TASK{activityId});
        send(CS_SEND_SPRING_PLACE_TASK{activityId});
        std::vector<int> ids;
        forEachObject(world, packets, [&](const Json& award) {
            if (award["id"].isInteger() && award["state"] == Json(1)) ids.push_back(award["id"].asInteger());
        });
        readReds();
        return ids;
    };
    // Some families have requests of their own; whatever is not the activity's comes to nothing.
    const auto claim = [&](int activityId, int award) {
        send(CS_ACTIVITY_YUNYING_AWARD{activityId, award});
        send(CS_MAGIC_BOX_RECHARGE_AWARD{activityId, award});
        send(CS_MAGIC_BOX_LV_AWARD{activityId, award});
        send(CS_YUNYING_POCKET_IDEA_TASK_AWARD{activityId, award});
        send(CS_GET_SPRING_PLACE_TASK_AWARD{activityId, award});
        for (const auto kind : {SoulArrayAward::Box, SoulArrayAward::Target, SoulArrayAward::Task})
            send(CS_SOUL_ARRAY_GET_AWARD{activityId, kind, award});
        for (const auto list : {RiseTasks::Day, RiseTasks::Week, RiseTasks::Month})
            send(CS_RISING_TASK_AWARD{activityId, list, award});
    };
    int tested = 0;
    for (const int season : std::views::iota(0, static_cast<int>(standin::kSeasonNames.size()))) {
        reds.clear();
        enter(static_cast<Season>(season));
        readReds();
        for (const int id : keysOf(reds)) {
            // What the awards before have brought may have reached a goal here.
            readReds();
            // Has to be read before findClaimable(), which brings reds up to date itself and may
            // change the number.
            const int count = reds[id];
            const std::vector<int> claimable = findClaimable(id);
            // The listed ids are let off this check alone. If what they offer can be claimed, the
            // check for 0 further down still applies to them.
            if (!claimable.empty() && !contains(kWithoutAwards, id))
                EXPECT_GT(count, 0) << standin::kSeasonNames[season] << ": activity " << id;
            for (const int award : claimable) claim(id, award);
            // The second search shows whether the claims have left anything, and it also reads the
            // updates they caused into reds, on which the check for 0 depends. If two awards were
            // claimable and both are taken, the check follows; if one remains, the activity is
            // passed over and not counted.
            if (claimable.empty() || !findClaimable(id).empty()) continue;
            ++tested;
            EXPECT_EQ(reds[id], 0) << standin::kSeasonNames[season] << ": activity " << id;
        }
    }
    // Activities can be passed over above, so enough of them must have come through to the last
    // check.
    EXPECT_GT(tested, 20);
}

}  // namespace
