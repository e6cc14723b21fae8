/*
 * Keeps the skins and skill skins that a player owns and dresses the heroes in them. Ownership
 * lives in SkinState, while a hero holds its own copy of the id and level it wears, so a change to
 * an owned skin has to be carried over by redress or redressSkills and then sent to the client. An
 * end time of 0 stands for a permanent skin. Skins arrive through useSkinItem or a payment, and
 * leave by being resolved, replaced or, on a heartbeat, by running out.
 */
#include "standin/features/Fashion.h"

#include "base/Error.h"
#include "package/fashion/FashionProtocol.h"
#include "package/fashion/FashionTables.h"
#include "package/props/PropsTables.h"
#include "package/vip/VIPProtocol.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Heroes.h"
#include "standin/features/Kept.h"
#include "standin/features/Times.h"

namespace standin {
namespace {

constexpr int kWorn = 1, kRefused = 0;
/// What the sample parameters give back of the items spent on levels.
constexpr int kResolveRate = 8000, kWhole = 10000;
/// The limited skin that is sold for good; the data file names the same pay id and price.
constexpr int kSoldSkin = 3, kPayId = 405, kPriceInHundredths = 3000;

/// The data file fills both at the first entry; later ones find them as they were left.
struct SkinState {
    std::vector<ServerHeroFashions> skins;
    // One flat list for all heroes, unlike skins: an entry names its hero, and findSkillSkin goes
    // by the skin id alone.
    std::vector<ServerSkillFashion> skillSkins;
};

std::vector<ServerFashion>& skinsOf(Session& session, int heroTid) {
    auto& skins = session.state<SkinState>().skins;
    ServerHeroFashions* hero = findBy(skins, &ServerHeroFashions::hero_tid, heroTid);
    // Adds an empty entry for a hero that has none. That may move the other entries, so a
    // reference from an earlier call must not be used after a call for another hero.
    return hero ? hero->fashion_list : skins.emplace_back(ServerHeroFashions{heroTid}).fashion_list;
}

std::vector<ServerSkillFashion>& allSkillSkins(Session& session) {
    return session.state<SkinState>().skillSkins;
}

ServerSkillFashion* findSkillSkin(Session& session, int id) {
    return findBy(allSkillSkins(session), &ServerSkillFashion::id, id);
}

/// All heroes of a template dress alike.
void dress(Session& session, int heroTid, const std::function<void(ServerHero&)>& change) {
    // Held by value, so that putHero can change the owned heroes during the loop. It also runs for
    // heroes of the template that the change left as they were.
    const std::vector<ServerHero> heroes = ownedHeroes(session);
    for (ServerHero hero : heroes) {
        if (hero.hero_tid != heroTid) continue;
        change(hero);
        putHero(session, hero);
    }
}

/// Those who wear one skin change to another, or to their own look.
void redress(Session& session, int heroTid, int from, const ServerFashion& to) {
    dress(session, heroTid, [&](ServerHero& hero) {
        // Heroes in another skin keep it. With the same id on both sides the level alone is
        // refreshed, as levelUp does.
        if (hero.fashion_id != from) return;
        hero.fashion_id = to.id;
        hero.fashion_lv = to.lv;
    });
}

void redressSkills(Session& session, int heroTid, int from, const ServerSkillFashion& to) {
    dress(session, heroTid, [&](ServerHero& hero) {
        if (hero.skill_fashion_id != from) return;
        hero.skill_fashion_id = to.id;
        hero.skill_fashion_lv = to.lv;
    });
}

void sendSkins(Session& session, int heroTid) {
    session.send(SC_UPDATE_HERO_FASHION{{{heroTid, skinsOf(session, heroTid)}}});
}

/// An entry without a skin says that the hero has none left.
void sendSkillSkins(Session& session, int heroTid) {
    SC_UPDATE_HERO_SKILL_FASHION update;
    for (const ServerSkillFashion& skin : allSkillSkins(session))
        if (skin.hero_tid == heroTid) update.list.push_back(skin);
    if (update.list.empty()) update.list.push_back({.hero_tid = heroTid});
    session.send(update);
}

void wear(Session& session, const CS_CHANGE_HERO_FASHION& request) {
    const ServerFashion* skin = findBy(skinsOf(session, request.hero_tid), &ServerFashion::id, request.fashionId);
    // 0 asks for the hero's own look and needs no skin; any other id must be owned.
    if (!skin && request.fashionId != 0) return session.send(SC_CHANGE_HERO_FASHION{kRefused});
    dress(session, request.hero_tid, [&](ServerHero& hero) {
        hero.fashion_id = request.fashionId;
        hero.fashion_lv = skin ? skin->lv : 0;
    });
    session.send(SC_CHANGE_HERO_FASHION{kWorn});
}

void levelUp(Session& session, const CS_UP_HERO_FASHION& request) {
    ServerFashion* skin = findBy(skinsOf(session, request.hero_tid), &ServerFashion::id, request.fashionId);
    const auto* cost = skin ? findValue(findRow<ConfigManager::getFashionCfg>(skin->id)->lv_up_tid, skin->lv) : nullptr;
    // The price is keyed by the present level, and a level without an entry cannot be raised.
    // takeCost comes last in the test, so nothing is taken for an unknown skin or at the top
    // level.
    if (!cost || !takeCost(session, {{cost->tid, cost->num}})) return;
    ++skin->lv;
    redress(session, request.hero_tid, skin->id, *skin);
    sendSkins(session, request.hero_tid);
}

void resolve(Session& session, const CS_SELL_HERO_FASHION& request) {
    std::vector<ServerFashion>& skins = skinsOf(session, request.hero_tid);
    const ServerFashion* skin = findBy(skins, &ServerFashion::id, request.fashionId);
    if (!skin || skin->time != 0) return;
    const FashionCfg& row = *findRow<ConfigManager::getFashionCfg>(skin->id);
    Amount spent = 0;
    // Sums the price of the levels already climbed: for a skin at level 2, the entries below 2.
    for (const auto& [level, cost] : row.lv_up_tid)
        if (level < skin->lv) spent += cost.num;

    // After this skin no longer points at the resolved one, so the id is taken from the request.
    std::erase_if(skins, [&](const ServerFashion& owned) { return owned.id == request.fashionId; });
    redress(session, request.hero_tid, request.fashionId, {});
    sendSkins(session, request.hero_tid);
    // The share is rounded up: 12 spent gives (12 * 8000 + 9999) / 10000 = 10, on top of back_num.
    // It is paid in the item of the level 0 entry.
    payAward(session, {{row.lv_up_tid.at(0).tid, row.back_num + (spent * kResolveRate + kWhole - 1) / kWhole}});
}

/// A permanent variant takes the place of a limited one.
void grant(Session& session, int heroTid, int id) {
    const FashionCfg& row = *findRow<ConfigManager::getFashionCfg>(id);
    std::vector<ServerFashion>& skins = skinsOf(session, heroTid);
    const ServerFashion granted{.id = id, .time = row.time == 0 ? 0 : session.now() + row.time};
    // Walks a copy because the body erases from the list. Skins of the same type give way, and
    // their wearers go straight to the new one.
    for (const ServerFashion& former : std::vector(skins)) {
        if (findRow<ConfigManager::getFashionCfg>(former.id)->type != row.type) continue;
        std::erase_if(skins, [&](const ServerFashion& owned) { return owned.id == former.id; });
        redress(session, heroTid, former.id, granted);
    }
    skins.push_back(granted);
    sendSkins(session, heroTid);
    session.send(SC_GET_HERO_FASHION{heroTid, id});
}

void useHeroSkin(Session& session, int heroTid, int id) {
    const FashionCfg& row = *findRow<ConfigManager::getFashionCfg>(id);
    for (const ServerFashion& owned : skinsOf(session, heroTid)) {
        const FashionCfg& ownedRow = *findRow<ConfigManager::getFashionCfg>(owned.id);
        if (ownedRow.type != row.type) continue;
        // A permanent skin of the type is not replaced here: the item turns into its exchange
        // value instead.
        if (owned.time == 0) return payAward(session, {at(row.change, 0)});
        // A limited skin following a limited one brings no compensation; grant replaces the old
        // one and the term starts anew from now.
        if (row.time != 0) continue;
        // A permanent skin pays for the unused weeks of the limited one, counted in whole days
        // first and then rounded up to weeks. 8 days and 5 hours give (8 + 6) / 7 = 2, but 10
        // hours give 0 days and so 0 weeks.
        const std::int64_t days = std::max<std::int64_t>(owned.time - session.now(), 0) / kDay;
        const ItemCount& worth = at(ownedRow.change, 0);
        giveItems(session, {{worth.tid, worth.num * ((days + 6) / 7)}});
    }
    // Has to wait for the end of the loop, since it changes the list being walked.
    grant(session, heroTid, id);
}

/// A hero's first skill skin makes way for a permanent one, and is paid for.
void useSkillSkin(Session& session, int heroTid, int id) {
    const SkillFashionCfg& row = *findRow<ConfigManager::getSkillFashionConfig>(id);
    std::vector<ServerSkillFashion>& skins = allSkillSkins(session);
    const ServerSkillFashion granted{heroTid, id, row.time == 0 ? 0 : session.now() + row.time};
    if (const ServerSkillFashion* found = findBy(skins, &ServerSkillFashion::hero_tid, heroTid)) {
        // A copy, because the erase below invalidates the pointer.
        const ServerSkillFashion owned = *found;
        const SkillFashionCfg& ownedRow = *findRow<ConfigManager::getSkillFashionConfig>(owned.id);
        if (row.time != 0 && owned.time == 0) return payAward(session, {at(row.change, 0)});
        ItemCount worth = at(ownedRow.change, 0);
        // Weeks are rounded up from the exact time left, not from whole days as in useHeroSkin: 8
        // days count as 2 weeks and a single hour as 1. A permanent skin keeps its full worth.
        if (owned.time != 0) worth.num *= (std::max<std::int64_t>(owned.time - session.now(), 0) + kWeek - 1) / kWeek;
        if (row.time == 0) payAward(session, {worth});
        // The same permanent skin again: its worth has just been paid, and the owned one stays
        // with its level.
        if (owned.id == id && owned.time == 0) return;
        std::erase_if(skins, [&](const ServerSkillFashion& skin) { return skin.id == owned.id; });
        redressSkills(session, heroTid, owned.id, granted);
    }
    skins.push_back(granted);
    sendSkillSkins(session, heroTid);
    session.send(SC_GET_HERO_SKILL_FASHION{heroTid});
}

void wearSkillSkin(Session& session, const CS_CHANGE_HERO_SKILL_FASHION& request) {
    const ServerSkillFashion* skin = findSkillSkin(session, request.id);
    // Unlike in wear, 0 has no special meaning: a skin that is not owned is refused.
    if (!skin) return session.send(SC_CHANGE_HERO_SKILLFASHION{request.hero_tid, kRefused});
    dress(session, request.hero_tid, [&](ServerHero& hero) {
        hero.skill_fashion_id = skin->id;
        hero.skill_fashion_lv = skin->lv;
    });
    session.send(SC_CHANGE_HERO_SKILLFASHION{request.hero_tid, kWorn});
}

void levelUpSkillSkin(Session& session, const CS_UP_HERO_SKILL_FASHION& request) {
    ServerSkillFashion* skin = findSkillSkin(session, request.id);
    const auto cost =
        skin ? findRow<ConfigManager::getSkillFashionConfig>(skin->id)->getCost(skin->lv) : std::optional<ItemCount>();
    if (!cost || !takeCost(session, {*cost})) return;
    ++skin->lv;
    redressSkills(session, request.hero_tid, skin->id, *skin);
    sendSkillSkins(session, request.hero_tid);
}

void resolveSkillSkin(Session& session, const CS_SELL_HERO_SKILL_FASHION& request) {
    const ServerSkillFashion* skin = findSkillSkin(session, request.id);
    if (!skin || skin->time != 0) return;
    // Copied before the erase, after which the pointer must not be read. The table gives the
    // amounts per level, so no rate is applied.
    const ItemCounts back = findRow<ConfigManager::getSkillFashionConfig>(skin->id)->lv_attr.at(skin->lv).back;
    std::erase_if(allSkillSkins(session), [&](const ServerSkillFashion& owned) { return owned.id == request.id; });
    redressSkills(session, request.hero_tid, request.id, {});
    sendSkillSkins(session, request.hero_tid);
    payAward(session, back);
}

void takeEndedSkins(Session& session) {
    const auto hasEnded = [&session](const auto& skin) { return isOver(session.now(), skin.time); };
    for (ServerHeroFashions& hero : session.state<SkinState>().skins) {
        // The ended skins are copied out before they are removed, since their ids are still needed
        // to find the wearers. The list sent afterwards no longer holds them.
        const std::vector<ServerFashion> ended = filtered(hero.fashion_list, hasEnded);
        if (ended.empty()) continue;
        std::erase_if(hero.fashion_list, hasEnded);
        for (const ServerFashion& skin : ended) redress(session, hero.hero_tid, skin.id, {});
        // The hero already has an entry, so skinsOf adds none and the vector under the loop stays
        // in place.
        sendSkins(session, hero.hero_tid);
    }
    const std::vector<ServerSkillFashion> ended = filtered(allSkillSkins(session), hasEnded);
    std::erase_if(allSkillSkins(session), hasEnded);
    for (const ServerSkillFashion& skin : ended) {
        redressSkills(session, skin.hero_tid, skin.id, {});
        sendSkillSkins(session, skin.hero_tid);
    }
}

}  // namespace

bool useSkinItem(Session& session, int tid) {
    const auto isOfItem = [tid](const auto& entry) { return entry.second.tid == tid; };
    // A function, so that the item's value is read as a hero only once the item has turned out to
    // be a skin.
    const auto heroTid = [tid] { return at(findRow<ConfigManager::getItemConfig>(tid)->value, 0); };
    if (const auto* skin = findIf(allRows<ConfigManager::getFashionCfg>(), isOfItem))
        useHeroSkin(session, heroTid(), skin->first);
    else if (const auto* skillSkin = findIf(allRows<ConfigManager::getSkillFashionConfig>(), isOfItem))
        useSkillSkin(session, heroTid(), skillSkin->first);
    else
        return false;
    return true;
}

void registerFashion(Script& script) {
    keep(script, &SC_SEND_HERO_FASHION::list, &SkinState::skins);
    keep(script, &SC_SEND_HERO_SKILL_FASHION::list, &SkinState::skillSkins);
    script.onHeartbeat(takeEndedSkins);
    script.on<CS_CHANGE_HERO_FASHION>(wear);
    script.on<CS_UP_HERO_FASHION>(levelUp);
    script.on<CS_SELL_HERO_FASHION>(resolve);
    script.on<CS_CHANGE_HERO_SKILL_FASHION>(wearSkillSkin);
    script.on<CS_UP_HERO_SKILL_FASHION>(levelUpSkillSkin);
    script.on<CS_SELL_HERO_SKILL_FASHION>(resolveSkillSkin);

    script.amend<SC_PAY_GOODS_LIST>([](Session&, SC_PAY_GOODS_LIST& goods) {
        goods.list.push_back({.item_id = PayItemId(std::to_string(kPayId)),
                              .item_type = CHARGE_ITEM_TYPE::DIRECT_PAY,
                              .item_name = "Golden Dragon",
                              .money_type = 1,
                              .amount = kPriceInHundredths,
                              .attr2 = std::to_string(kPayId)});
    });
    script.onPaid([](Session& session, const Payment& payment) {
        if (payment.payId != kPayId) return false;
        const FashionCfg& limited = *findRow<ConfigManager::getFashionCfg>(kSoldSkin);
        // The limited row leads to both the hero, through its item, and the permanent variant.
        // Calling grant directly replaces a limited skin of the same type without the compensation
        // that useHeroSkin pays.
        grant(session, at(findRow<ConfigManager::getItemConfig>(limited.tid)->value, 0), limited.to_forever);
        return true;
    });
}

}  // namespace standin
