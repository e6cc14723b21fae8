/*
 * Uses up what a player of the sample world may do once in a while, moves the clock on and checks
 * what has come back. The first test runs through a table in which each row knows how to use its
 * allowance and how to read what is gone. The others follow things that must go on over several
 * days, or be forgotten after exactly a week. The answers are read from the packets that the
 * player was sent, not from the server's state.
 */
#include "package/activity/ActivityProtocol.h"
#include "package/activity/boss/ActivityBossProtocol.h"
#include "package/activity/collection/ActivityCollectionProtocol.h"
#include "package/activity/fund/ActivityFundProtocol.h"
#include "package/activity/gift/OptionalGiftProtocol.h"
#include "package/activity/lottery/ActivityLotteryProtocol.h"
#include "package/activity/pick/FlipCardProtocol.h"
#include "package/activity/score/ActivityScoreProtocol.h"
#include "package/activity/sevengoals/ActivitySevenGoalsProtocol.h"
#include "package/battle/BattleProtocol.h"
#include "package/beauty/BeautyProtocol.h"
#include "package/crossboss/CrossBossProtocol.h"
#include "package/dup/endless/DupEndlessProtocol.h"
#include "package/dup/expedition/DupExpeditionProtocol.h"
#include "package/friend/FriendProtocol.h"
#include "package/guild/GuildGrowthProtocol.h"
#include "package/guild/GuildProtocol.h"
#include "package/mail/MailProtocol.h"
#include "package/shop/ShopProtocol.h"
#include "package/shop/elf/ElfShopProtocol.h"
#include "package/task/TaskProtocol.h"
#include "package/uncommonstep/UncommonStepProtocol.h"
#include "package/video/VideoProtocol.h"
#include "package/vip/VIPProtocol.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Times.h"
#include "support/SampleWorld.h"

// What the player may do once a day, a week, a month or a season comes back.

using namespace testing;
using standin::Season;

namespace {

// One row of the table: use() spends something in the given season, and used() must be above 0
// right after it and 0 again once the days have passed.
struct Allowance {
    const char* name;
    /// After so many it is there again.
    int days;
    // Runs once for each row, and leaves behind the packets that used() reads.
    std::function<void()> use;
    /// How much of it is gone, from what the player has been told.
    std::function<Amount()> used;
    // Rows that belong to an event name the season in which it runs; the others leave this out.
    Season season = Season::Opening;
};

template <class Range, class Key, class Value, class Count>
Amount countOf(const Range& range, Key key, Value value, Count count) {
    // An entry that is missing gives -1. That fails the check for above 0 as well as the one for
    // 0, so a lost entry is not taken for an unused one.
    const auto* entry = findBy(range, key, value);
    return entry ? static_cast<Amount>(std::invoke(count, *entry)) : -1;
}

}  // namespace

TEST_F(SampleWorldTest, WhatIsUsedUpComesBackWithItsTime) {
    // Goals whose award was taken, by the latest progress update.
    const auto claimedGoals = [this] {
        return std::ranges::count(last<SC_ACTIVITY_YUNYING_PROGRESS_UPDATE>().list, ITEM_AWARD_STATE::Got,
                                  &ActivityProgressVo::state);
    };
    // Reads the latest shop list without asking for it, so buyGoods() has to ask once more after
    // the purchase.
    const auto boughtOf = [this](int goods) {
        return countOf(last<SC_SHOP_INFO>().list, &ShopItemVo::id, goods, &ShopItemVo::buy_count);
    };
    const auto look = [this](int activityId) { send(CS_ACTIVITY_YUNYING_THEME_INFO{activityId}); };
    // The list is asked for before and after: the purchase comes from an open shop, and the second
    // list carries the new buy_count.
    const auto buyGoods = [this](SHOP_TYPE shop, int goods) {
        send(CS_SHOP_INFO{shop});
        send(CS_SHOP_BUY{shop, goods, 1});
        send(CS_SHOP_INFO{shop});
    };
    // The purchase is delivered from the server's side and not by a request, so its packets have
    // to be fetched with receive().
    const auto pay = [this](int payId, const std::string& extra = "") {
        world.script().deliver(*session, {payId, extra});
        receive();
    };
    const auto packsBought = [this](int gift) {
        return countOf(last<SC_GET_PRIVATE_BUY_GIFT_INFO>().infoList, &OptionalGift::gift_id, gift,
                       &OptionalGift::already_buy_count);
    };

    // The lambdas hold the helpers above by reference, so the table must not outlive this test.
    const std::vector<Allowance> allowances{
        {"what a ranked season counts", 22, [&] { pay(8801); },
         [&] {
             // Adds the wins to the awards that are no longer NotGet. With 2 wins and 4 of 5
             // awards still NotGet this gives 2 + 5 - 4 = 3; a fresh season gives 0.
             send(CS_GET_DAN_COURSE_INFO{});
             const auto course = last<SC_GET_DAN_COURSE_INFO>();
             return course.win_count + std::ssize(course.award_list) -
                    std::ranges::count(course.award_list, ITEM_AWARD_STATE::NotGet, &CourseAwardState::state);
         }},
        {"the daily deals", 1, [&] { send(CS_DAILY_DEAL_GET{}); },
         [&] { return sumOf(last<SC_DAILY_DEAL_UPDATE>().list, &ChargeGiftVo::times); }},
        {"the VIP award of the month", 31, [&] { send(CS_GET_MONTH_AWARD{}); },
         [&] { return last<SC_VIP_INFO>().monthState == 1 ? 0 : 1; }},
        {"gifts to friends", 1, [&] { send(CS_ALL_FRIEND_POINT{}); },
         [&] { return last<SC_UPDATE_GIVE_TIMES>().giveTimes; }},
        {"likes of replays", 1,
         [&] {
             // The list comes first, because the like needs the battle_id of a replay in it.
             send(CS_VIDEO_LIST{VideoIndex::WeekHot});
             send(CS_VIDEO_ACTION{last<SC_VIDEO_LIST>().videoList.front().battle_id, VideoAction::Like});
         },
         [&] {
             // Asks anew each time, as the list from before the like would still show the old
             // value.
             send(CS_VIDEO_LIST{VideoIndex::WeekHot});
             return last<SC_VIDEO_LIST>().values[1].value;
         }},
        {"the lent hero", 1, [&] { send(CS_DISPATCH_HERO{HeroId("102")}); },
         [&] {
             // The panel is asked for at each reading, both after the hero is lent and after the
             // day has passed.
             send(CS_FRIEND_SUPPORT_PANEL{});
             return std::ssize(last<SC_FRIEND_SUPPORT_PANEL>().dispatched);
         }},
        {"the beauty's visit", 1, [&] { send(CS_GET_BEAUTY_DAILY_VISIT_AWARD{}); },
         [&] { return last<SC_BEAUTY_DAILY_VISIT_STATE>().isVisited; }},
        {"paid refreshes of the elf shop", 1,
         [&] {
             // Five in a row. What is checked is that refreshCount has risen, not that each of the
             // five counted.
             for (int refresh = 0; refresh < 5; ++refresh) send(CS_ELF_REFRESH{});
         },
         [&] { return last<SC_UPDATE_ELF_INFO>().refreshCount; }},
        {"the expedition", 1, [&] { send(CS_EXPEDITION_DIFFICULTY_CHOOSE{1}); },
         [&] { return last<SC_EXPEDITION_DIFFICULTY_INFO>().chosen; }},
        {"a monthly fund's award", 1,
         [&] {
             // The fund has to be paid for before its first award can be claimed.
             pay(455);
             send(CS_MONTH_FUND_AWARD{1, 1});
         },
         [&] { return last<SC_MONTH_FUND>().fundList.front().status == FundState::Claimed; }},
        {"the guild's donation", 1, [&] { send(CS_GUILD_CONTRIBUTE{1}); },
         [&] { return sumOf(last<SC_UPDATE_MEMBER_LIST>().updateList, &GuildMemberVo::today_contribute); }},
        {"the guild's red packets", 1,
         [&] {
             // The payment makes a packet to send, and the panel then shows how many are left. A
             // full count is 12, so 11 left reads as 1 used.
             pay(4101);
             send(CS_RED_PACKAGE_PANEL{});
         },
         [&] { return 12 - last<SC_RED_PACKAGE_PANEL>().sendList.front().count; }},
        {"the guild's activity of the week", 7, [&] { send(CS_GUILD_CONTRIBUTE{2}); },
         [&] { return last<SC_GUILD_ACTIVE_PANEL>().weekExp; }},
        {"goods of the week", 7, [&] { buyGoods(SHOP_TYPE::GuildWarShop, 1); }, [&] { return boughtOf(1); }},
        {"goods of the month", 31, [&] { buyGoods(SHOP_TYPE::MergeServer, 6); }, [&] { return boughtOf(6); }},
        {"weekly gifts", 7,
         [&] {
             look(12);
             send(CS_ACTIVITY_YUNYING_AWARD{12, 1});
         },
         [&] {
             // cur_progress holds what is left here, not what is done: it equals max_progress
             // while nothing has been taken.
             const ActivityProgressVo free = last<SC_ACTIVITY_YUNYING_PROGRESS_UPDATE>().list.front();
             return free.max_progress - free.cur_progress;
         }},
        {"daily errands", 1,
         [&] {
             // Opens the event before claiming from it, as the other event rows do. The result is
             // read by claimedGoals.
             look(7);
             send(CS_ACTIVITY_YUNYING_AWARD{7, 1});
         },
         claimedGoals, Season::Winter},
        {"packs with a limit for today", 1,
         [&] {
             // The gifts are asked for first. The payment names its pack in the extra text, and
             // packsBought() then looks for the gift with id 8.
             send(CS_GET_PRIVATE_BUY_GIFT_INFO{571});
             pay(410, "1:10403:2:11003");
         },
         [&] { return packsBought(8); }, Season::Spring},
        {"today's score", 1,
         [&] {
             look(556);
             send(CS_ACTIVITY_YUNYING_AWARD{556, 2});
         },
         [&] { return last<SC_YUNYING_DYNASTY_INFO>().day_integral; }, Season::Autumn},
        {"draws for diamonds", 1,
         [&] {
             look(598);
             send(CS_BEAUTY_DRAW_ONE{598, BeautyDraw::Diamonds});
         },
         [&] { return last<SC_BEAUTY_DRAW_PANEL>().diamondUsedTimes; }, Season::Summer},
        {"an event boss's fights", 1,
         [&] {
             look(536);
             send(CS_BATTLE{BATTLE_TYPE::YUNYING_SERVER_BOSS, 536});
         },
         [&] { return last<SC_YUNYING_SERVER_BOSS>().times; }, Season::Spring},
        {"resets of the spring cards", 1,
         [&] {
             // The settings and the event are both asked for before the reset. resetTime counts
             // down from 2, so one reset leaves 1 and reads as 1 used.
             send(CS_CFG_SPRING_PLACE{672});
             look(672);
             send(CS_RESET_SPRING_PLACE_DRAW{672});
         },
         [&] { return 2 - last<SC_SEND_SPRING_PLACE_INFO>().resetTime; }, Season::Treasures},
    };
    for (const auto& [name, days, use, used, season] : allowances) {
        SCOPED_TRACE(name);
        enter(season);
        use();
        // Without this a use() that did nothing would pass, since the count would be 0 both before
        // and after.
        EXPECT_GT(used(), 0);
        clock.advance(days * standin::kDay);
        // Gives the server a request to answer on the new day. Where used() asks nothing itself,
        // the 0 can come only from a packet that the server sends of its own accord.
        send(CS_SYS_PING{});
        EXPECT_EQ(used(), 0);
    }
}

TEST_F(SampleWorldTest, EventsThatRunForDaysGoOn) {
    enter();
    // Taken before the clock moves; both counters must then have gone up by exactly the two days.
    const int goals = last<SC_SEVEN_TARGET_DATA>().curDay, fund = last<SC_MONTH_FUND>().fundList.back().day;
    clock.advance(2 * standin::kDay);
    enter();
    EXPECT_EQ(last<SC_SEVEN_TARGET_DATA>().curDay, goals + 2);
    EXPECT_EQ(last<SC_MONTH_FUND>().fundList.back().day, fund + 2);

    // The chosen awards come one a day from the choice on.
    enter(Season::Autumn);
    send(CS_ACTIVITY_YUNYING_THEME_INFO{612});
    // A day goes by before the choice is made. It must not count, so one day after the choice
    // there is one treasure and not two.
    clock.advance(standin::kDay);
    send(CS_SYS_PING{});
    send(CS_WENJI_SELECT_LOGIN_AWARD{612, {2, 4, 7}});
    clock.advance(standin::kDay);
    send(CS_SYS_PING{});
    std::vector<ItemTid> treasures;
    // Looks through the mail updates one by one and not just at the last, so a treasure that came
    // too early or twice would show up in the list.
    for (const std::string& packet : packets)
        if (wire::packetIdOf(packet) == SC_MAIL_UPDATE::kPacketId)
            for (const ServerMail& mail : wire::decodeBody<SC_MAIL_UPDATE>(packet).mails)
                if (mail.title == "Today's treasure") treasures.push_back(mail.attach_list.front().tid);
    EXPECT_THAT(treasures, ElementsAre(11102));
}

TEST_F(SampleWorldTest, ABossWhoComesAgainHasForgottenLastWeek) {
    enter();
    send(CS_BATTLE{BATTLE_TYPE::CrossBoss});
    // Kept from the start, because another boss may be open when the damage is read again.
    const int boss = last<SC_CROSS_BOSS_INFO>().openBossId;
    const auto damage = [&] {
        return countOf(last<SC_CROSS_BOSS_MY_MAX_HURT>().hurts, &CrossBossHurt::bossId, boss, &CrossBossHurt::hurt);
    };
    EXPECT_GT(damage(), 0);
    // Six days are not yet a week and the damage stands; the seventh clears it. The entry itself
    // has to stay in the list, since countOf() would give -1 without it.
    clock.advance(6 * standin::kDay);
    send(CS_SYS_PING{});
    EXPECT_GT(damage(), 0);
    clock.advance(standin::kDay);
    send(CS_SYS_PING{});
    EXPECT_EQ(damage(), 0);
}
