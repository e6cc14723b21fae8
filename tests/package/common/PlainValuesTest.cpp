/*
 * Feeds hand-written value lists through the client's own decoder and compares the named JSON that
 * comes out. Each case goes through read, which turns the text into a packet of the wanted type,
 * frames it, strips the wrapping and decodes the rest. The three tests cover the order of the
 * values, money with a fraction, and values of an unexpected shape.
 */
#include "package/activity/ActivityProtocol.h"
#include "package/activity/collection/ActivityCollectionProtocol.h"
#include "package/activity/exchange/ActivityExchangeProtocol.h"
#include "package/activity/games/ActivityGamesProtocol.h"
#include "package/activity/lottery/ActivityLotteryProtocol.h"
#include "package/battle/BattleProtocol.h"
#include "package/dragon/DragonProtocol.h"
#include "package/dup/tower/DupTowerProtocol.h"
#include "package/fashion/FashionProtocol.h"
#include "package/friend/FriendProtocol.h"
#include "package/global/PlayerProtocol.h"
#include "package/login/LoginProtocol.h"
#include "package/nationalwar/pass/NationalWarPassProtocol.h"
#include "package/vip/VIPProtocol.h"
#include "platform/net/Codec.h"

// The stand-in writes packets by the client's own structs, so it cannot tell whether those are right. Here the values
// stand as another server writes them: in their order, and without names.

using testing::HasSubstr;

namespace {

// Carries an arbitrary list as its single field, so that encodeFrame can write values for which no
// struct vouches. The offset in read skips this packet's own wrapping, so check it again when the
// number or the fields here change.
struct SC_PLAIN {
    Json values;
    PACKET(SC_PLAIN, 0, values)
};

/// What the client makes of a packet with these values.
template <Packet T>
std::string read(std::string_view values) {
    // The brackets make one list of the text: "3, 12" becomes [3, 12], and with the number in
    // front [id, 3, 12].
    Json::Array packet = Json::parse(fmt::format("[{}]", values)).elements();
    // The packet's number must stand first, since decodeBody gets the list as a whole packet and
    // not just its fields.
    packet.insert(packet.begin(), T::kPacketId);
    const std::string frame = wire::encodeFrame(SC_PLAIN{Json::array(std::move(packet))});
    // Without the frame's length, and the number of the packet around it.
    return toJson(wire::decodeBody<T>(std::string_view(frame).substr(wire::kHeaderSize + 2))).dump();
}

TEST(PlainValues, AreReadInTheServersOrder) {
    // Some values change their shape on the way. The beauty's two lists are paired by place, so
    // [100, 102] and [5400, 880] give 100 with 5400 and 102 with 880. In the battle the text "70"
    // becomes the number 70, and a 0 becomes false for is_help. A lone shop 49 becomes the list
    // [49].
    const std::pair<std::string, std::string> cases[] = {
        {read<SC_PLAYER_UPGRADE>(R"(9, 10, [["7001", 3, 20, 0, 0, 5]])"),
         R"("awardList":[{"id":"7001","tid":3,"num":20,)"},
        {read<SC_GET_BEAUTY_INFO>("3, 12, [100, 102], [5400, 880], 4, 5, 6"),
         R"("slimAttrs":[{"type":100,"value":5400},{"type":102,"value":880}],"awardLv":4,"skillLv":5,"patronizeLv":6})"},
        {read<SC_BATTLE>(
             R"("1", 0, 1, 1, 9, [[5, 2, 22, 40506, 90, 3, "800", 900, "70", 60, 2, 0, 0, 0, 11, [21, 22]]], [])"),
         R"("max_hp":900,"hurt":70,"cure":60,"type":2,"fashion_id":0,"fashion_lvl":0,"is_help":false,)"
         R"("skill_fashion_id":11,"skills":[21,22]})"},
        {read<SC_BATTLE_ELEMENT>(R"(1, "5", "Ann", "Bob", 2, [[0, 2, 10507, 5, 60, 300, 200, 100]])"),
         R"([{"type":0,"side":2,"tid":10507,"star":5,"level":60,"hurt":300,"be_hurt":200,"cure":100}])"},
        // One shop or several, and a gain with or without a record around it.
        {read<SC_SEND_YUNYING_SHOP_INFO>("604, 49, 1"), R"("shopIds":[49],"hitState":1)"},
        {read<SC_SEND_TAOTIE_TREASURE_INFO>("624, [46, 40], 1"), R"("shopIds":[46,40],"hitState":1)"},
        {read<SC_ALL_FRIEND_POINT>("1, [[50], 60]"), R"("gains":[{"param":50},{"param":60}])"},
        {read<SC_SYS_ERROR>(R"(3, 58133, ["a", ["b"]], "")"), R"("params":[{"param":"a"},{"param":"b"}])"},
    };
    // A fragment is enough: if a field were missing or out of place, the values after it would
    // stand under the wrong names.
    for (const auto& [packet, expected] : cases) EXPECT_THAT(packet, HasSubstr(expected));
}

TEST(PlainValues, MoneyMayHaveAFraction) {
    // The fraction has to survive at different depths: directly in the packet, in a record of a
    // list, and in lists paired by place. Whole numbers beside it, such as the 60 diamonds next to
    // 4.99, stay whole.
    const std::pair<std::string, std::string> cases[] = {
        {read<SC_NATIONAL_ACHIEVEMENT_LIST>("0, [1], [0], [0], 301, 4.99, 20"), R"("directCost":4.99,"score":20)"},
        {read<SC_FULL_MONEY_INFO>("619, 2, 401, 4.99, 1"), R"("price":4.99,"state":1)"},
        {read<SC_HERO_FASHION_DIRECT>("[11], [501], [4.99]"), R"("price":4.99)"},
        {read<SC_YUNYING_GROUP_BUY_INFO>("7, [[1, 4.99, 0, 2]]"), R"("price":4.99,"end_time":0,"bought":2)"},
        {read<SC_YUNYING_DIVINE_INFO>(R"(7, 0, 3, 0, 0, "", 4.99, 402)"), R"("money":4.99,"directID":402)"},
        {read<SC_ACTIVITY_YUNYING_PROGRESS_INFO>("6, 0, [[1, 0, 0, 1, 1, [], [], [[2, 4.99]]]]"), R"("value":4.99)"},
        {read<SC_HIGH_TOWER_SHOP_INFO>("[[1, 0, [], 0, 4.99, 701]]"), R"("price":4.99,"pay_id":701)"},
        {read<SC_DAILY_DEAL_INFO>("[[1, 4.99, 0]]"), R"("rmb":4.99)"},
        {read<SC_PAY_DATA>(R"([[4.99, 60, 0, 1, "gold.60", 1]])"), R"("rmb":4.99,"diamond":60,)"},
        {read<SC_SEND_FIRST_CHARGE>("[[1, 9.99, 4.99, []]]"), R"("amount":9.99,"charge_amount":4.99)"},
    };
    for (const auto& [packet, expected] : cases) EXPECT_THAT(packet, HasSubstr(expected));
}

TEST(PlainValues, WhatNobodyReadsMayBeAnything) {
    // An odd value must be passed over as a whole, or those after it would shift: with [1, {}] in
    // front, the 4 is still the result. Records may also stop early, as [2002] and [[4]] do, and
    // are listed all the same.
    const std::pair<std::string, std::string> cases[] = {
        {read<SC_CHANGE_NAME>("[1, {}], 4"), R"("result":4)"},
        {read<SC_CREATE_PLAYER>("2, [7]"), R"("result":2)"},
        {read<SC_DRAGON_TASK_LIST>(R"([[2001, 0, 1, 9, 1, [], 71, [["a", 2]]], [2002]])"), R"({"task_id":2002,)"},
        {read<SC_SEND_YUNYING_WEN_JI_BACK>(R"(7, 5, [], [], [], [], [1, 2], [1, 0], ["First", 2])"),
         R"({"keyIndex":2,)"},
        {read<SC_ACTIVITY_YUNYING_PROGRESS_INFO>(R"(6, "x", [[4]], 1)"), R"("refresh_state":1)"},
        {read<SC_ACTIVITY_YUNYING_PROGRESS_UPDATE>(R"(6, [], [[4]])"), R"("list":[{"id":4,)"},
        {read<SC_PAY_GOODS_LIST>(R"([["gold.60", 1, "", "", 60, 1, 499, 0, "", "1"]])"), R"("item_id":"gold.60")"},
    };
    for (const auto& [packet, expected] : cases) EXPECT_THAT(packet, HasSubstr(expected));
}

}  // namespace
