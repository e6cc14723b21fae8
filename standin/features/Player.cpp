/*
 * Holds a session's player as one map from attribute to number or text and pushes each change of
 * it to the client. The map lives in the session's state, and a Player is only a light handle on
 * it, so handlers make one on the spot and all of them see the same record. The first handle made
 * in a session fills the map according to the kind of account. Money goes through add and take,
 * experience through addExp, and all of these end in set, which stores and sends. Renaming, the
 * choice of a city and the daily coin offers build on the same state.
 */
#include "standin/features/Player.h"

#include "package/funcopen/FuncOpenDefine.h"
#include "package/funcopen/FuncOpenProtocol.h"
#include "package/funcopen/FuncOpenTables.h"
#include "package/global/Currencies.h"
#include "package/props/ItemLists.h"
#include "standin/Deployment.h"
#include "standin/People.h"
#include "standin/Session.h"
#include "standin/Tables.h"
#include "standin/features/Bag.h"
#include "standin/features/Days.h"
#include "standin/features/Guild.h"
#include "standin/features/Kept.h"
#include "standin/features/Task.h"
#include "standin/features/TimeGifts.h"
#include "standin/features/Times.h"

using enum AttributeDefine;

namespace standin {
namespace {

using Attributes = std::map<AttributeDefine, Json>;

/// The base data comes before, and its end after, whatever other features push at entry.
constexpr int kFirst = 5, kLast = 1000;
// Only addExp looks at this limit. The veteran starts at level 250, above it, so his experience
// grows without another level-up.
constexpr int kMaxLevel = 200;
// In diamonds. A new player starts with 100 and has to come by more before he can rename himself.
constexpr Amount kRenamePrice = 200;
/// The later rows of "module_open" are events, which come with the calendar and not with a level; so does this offer.
constexpr int kLastLastingFeature = Func_ID_OnlineAward, kTimedOffer = Func_ID_KingWindComes;
constexpr int kLadyHead = 3;

// An empty attrs means that no Player has been made yet, and an empty offersOfDay that no offers
// have come yet. The counts in offers go down with each purchase, while offersOfDay stays
// untouched as the copy from which the next day starts.
struct PlayerState {
    Attributes attrs;
    std::vector<CoinExchangeOffer> offers, offersOfDay;
    std::int64_t offersResetTime = 0;
    std::size_t namesOffered = 0;
    SC_CHANGE_CITY home;
};

/// The curve of "level_config".
Amount expToComplete(Amount level) {
    // The integer division comes before the multiplication on purpose: it cuts the result down to
    // a multiple of ten. Level 1 gives 106 and so costs 100, level 2 gives 164 and costs 160.
    return (60 + 40 * level + 6 * level * level) / 10 * 10;
}

// The old level is excluded and the new one included, so level-ups that follow one another never
// report a feature twice. Starting from 0 lists what opens at level 1 up to newLevel.
std::vector<ModuleState> unlockedBetween(int oldLevel, int newLevel) {
    std::vector<ModuleState> list;
    for (const auto& [id, row] : allRows<ConfigManager::getModuleOpenCfg>())
        if (id <= kLastLastingFeature && id != kTimedOffer && row.open_level > oldLevel && row.open_level <= newLevel)
            list.push_back({.id = id, .state = 1});
    return list;
}

// Also supplies the veteran with whatever his own list leaves out, so a new entry here reaches
// both kinds of account.
Attributes newPlayer(const Session& session) {
    return {{KING_NAME, "Wanderer"},  {KING_LEVEL, 1},       {KING_EXP, 0},
            {KING_SEX, SEX_MAN},      {KING_HEAD, 1},        {KING_PLAYER_HEAD_FRAME, 1},
            {KING_AVATER, 1},         {KING_FIGHT, 16382},   {KING_COIN, 5000},
            {KING_DIAMOND, 100},      {KING_HERO_EXP, 2000}, {KING_SERVER_ID, kServerId},
            {KING_WORLD_LEVEL, 75},   {KING_LOGIN_TIMES, 1}, {KING_PLAYER_CREATE_TIME, session.now()},
            {KING_LADDER_LIKE_NUM, 3}};
}

Attributes veteran(const Session& session) {
    Attributes attrs{{KING_NAME, "AzureDragon"},
                     {KING_LEVEL, 250},
                     {KING_EXP, 31200},
                     {KING_VIP_LEVEL, 6},
                     {KING_FIGHT, 1220594},
                     {KING_COIN, 8650000},
                     {KING_DIAMOND, 8880},
                     {KING_HERO_EXP, 4320000},
                     {KING_RECRUIT_INTEGRAL, 1280},
                     {KING_FRIEND_POINT, 265},
                     {KING_FANS, 36},
                     {KING_GUILD_CONTRIBUTE, 24600},
                     {KING_TIANGANGPOINT, 860},
                     {KING_TITLE, 1},
                     {KING_IS_FIRST_PAY, 1},
                     {KING_HERO_RESET_TIMES, 3},
                     {KING_LOGIN_TIMES, 120},
                     {KING_PLAYER_CREATE_TIME, session.now() - 120 * kDay},
                     {KEY_GOD_EQUIP_HISTORY_LV, 3},
                     {KING_GUILD_ID, "3001"},
                     {KING_GUILD_NAME, "Peach Garden"},
                     {KING_GUILD_MASTER_NAME, "AzureDragon"},
                     {KING_GUILD_DECLARATION, "Not born on one day, but sworn on one."},
                     {KING_GUILD_POS, 1},
                     {KING_GUILD_LVL, 8},
                     {KING_GUILD_EXP, 5400},
                     {KING_GUILD_MEMBER_NUM, 24},
                     {KING_GUILD_DUP_TIME, 2},
                     {KING_GUILD_DUP_BUY_TIME, 4},
                     {KING_GUILD_ENTER_TIME, session.now() - 90 * kDay}};
    // merge adds only the keys that are still absent, so the values above win and just the gaps,
    // such as sex and head, come from the new player.
    attrs.merge(newPlayer(session));
    // Has to follow the merge: try_emplace fills only currencies that have no amount yet. Done
    // earlier, it would keep the new player's amounts from getting in.
    for (const Currency& currency : kCurrencies)
        if (currency.attribute != AttributeDefine{}) attrs.try_emplace(currency.attribute, 2400);
    return attrs;
}

bool isVeteran(const Session& session) {
    return session.account().kind == AccountKind::Veteran;
}

void exchangeCoins(Session& session, const CS_COIN_EXCHANGE& request) {
    PlayerState& state = session.state<PlayerState>();
    CoinExchangeOffer* offer = findBy(state.offers, &CoinExchangeOffer::id, request.id);
    Player player(session);
    // take stands last because it really spends the diamonds. An unknown or sold-out offer must be
    // turned down before that.
    if (!offer || offer->count == 0 || !player.take(MoneyType::Diamond, offer->diamond)) return;
    --offer->count;
    payAward(session, {{currencyOf(MoneyType::Coin).tid, offer->coin}});
    session.send(SC_COIN_EXCHANGE_LIST{state.offers, state.offersResetTime});
}

void renewOffers(Session& session) {
    PlayerState& state = session.state<PlayerState>();
    state.offers = state.offersOfDay;
    // The start of the next day, as a multiple of kDay: two and a half days become three, and
    // exactly three become four.
    state.offersResetTime = (session.now() / kDay + 1) * kDay;
    session.send(SC_COIN_EXCHANGE_LIST{state.offers, state.offersResetTime});
}

void rename(Session& session, const CS_CHANGE_NAME& request) {
    constexpr int kCannotAfford = 5;
    Player player(session);
    // The payment decides everything: the name changes only when the diamonds were taken, but the
    // client gets an answer either way, with 0 or the error code.
    const bool isPaid = player.take(MoneyType::Diamond, kRenamePrice);
    if (isPaid) player.set(KING_NAME, request.name);
    session.send(SC_CHANGE_NAME{request.name, isPaid ? 0 : kCannotAfford});
}

// The counter in the session's state walks through the six names in turn, so the seventh request
// gets the first name again.
void offerName(Session& session, const CS_GET_RANDOM_NAME&) {
    constexpr std::array kNames{"JadeFalcon", "IronCrane", "PlumBlossom", "RiverTiger", "AutumnMoon", "SwiftArrow"};
    session.send(SC_GET_RANDOM_NAME{kNames[session.state<PlayerState>().namesOffered++ % kNames.size()]});
}

}  // namespace

// The reference stays bound to the map in the session's state, so a Player must not outlive its
// session. Whichever feature makes the first one triggers the filling, and later ones find the map
// filled.
Player::Player(Session& session) : _session(session), _attrs(session.state<PlayerState>().attrs) {
    if (_attrs.empty()) _attrs = isVeteran(session) ? veteran(session) : newPlayer(session);
}

PlayerId Player::id() const {
    return PlayerId(isVeteran(_session) ? "10001" : "10002");
}

// Unlike get and text, this has no fallback: at throws without a name. Both starting records have
// one.
std::string Player::name() const {
    return _attrs.at(KING_NAME).asText();
}

// An attribute that was never set counts as 0, so callers need not check for it first.
Amount Player::get(AttributeDefine key) const {
    return getOr(_attrs, key, 0).asInteger();
}

std::string Player::text(AttributeDefine key) const {
    return getOr(_attrs, key, "").asText();
}

// The type of the value picks the packet, as the client takes texts and numbers in separate ones.
// The value is pushed even if it equals the old one, so callers that want to avoid that compare
// first, as updatePower does.
void Player::set(AttributeDefine key, Json value) {
    _attrs[key] = value;
    if (value.isText()) return _session.send(SC_PLAYER_UPDATE_STRING_ATTR{{{key, value}}});
    _session.send(SC_PLAYER_UPDATEATTR_INT{{{key, value}}});
}

Amount Player::held(MoneyType type) const {
    return get(currencyOf(type).attribute);
}

// The total stops at zero: adding -50 to 30 leaves 0. Whoever must not take more than is there
// uses take, which checks beforehand.
void Player::add(MoneyType type, Amount amount) {
    set(currencyOf(type).attribute, std::max<Amount>(held(type) + amount, 0));
    if (type == MoneyType::Coin && amount > 0) {
        noteDeed(_session, Deed::CoinsEarned, amount);
        // One deed gets the gain, the other the new total, so this has to come after set has
        // stored it.
        noteDeed(_session, Deed::Coins, held(type));
    }
    if (type == MoneyType::Diamond && amount < 0) noteDeed(_session, Deed::DiamondsSpent, -amount);
}

// Holding exactly the amount is enough. Spending goes through add, so spent diamonds are noted as
// a deed here too.
bool Player::take(MoneyType type, Amount amount) {
    if (held(type) < amount) return false;
    add(type, -amount);
    return true;
}

bool Player::addIfCurrency(const ItemCount& item) {
    constexpr int kExpTid = 5, kVoyageTid = 7;
    // Experience and voyage are handled by item id before the table of currencies is asked. The
    // comma runs the call and then returns true, which tells the caller that the item is dealt
    // with.
    if (item.tid == kExpTid) return addExp(item.num), true;
    if (item.tid == kVoyageTid) return set(KING_VOYAGE, get(KING_VOYAGE) + item.num), true;
    const Currency currency = currencyOfItem(item.tid);
    if (currency.attribute == AttributeDefine{}) return false;
    add(currency.type, item.num);
    return true;
}

// What is left after a level counts towards the next, and each step costs what the level being
// left asks for. From level 1 with no experience, 300 pays 100 and 160, which makes level 3 with
// 40 over, short of the 230 needed there.
void Player::addExp(Amount exp) {
    const int oldLevel = level();
    int newLevel = oldLevel;
    exp += get(KING_EXP);
    while (newLevel < kMaxLevel && exp >= expToComplete(newLevel)) exp -= expToComplete(newLevel++);
    set(KING_EXP, exp);
    // Experience has been stored by now, so a gain without a level-up ends here with nothing else
    // to announce.
    if (newLevel == oldLevel) return;

    // Ten diamonds for each level gained, so going from 1 to 3 brings 20.
    const ItemCount award{currencyOf(MoneyType::Diamond).tid, Amount{10} * (newLevel - oldLevel)};
    set(KING_LEVEL, newLevel);
    addIfCurrency(award);
    _session.send(SC_UPDATE_MODULE_LIST{unlockedBetween(oldLevel, newLevel)});
    // The level-up is celebrated above the question of the gift.
    offerLevelGift(_session, oldLevel, newLevel);
    // The award was credited above; here it is only shown.
    _session.send(SC_PLAYER_UPGRADE{oldLevel, newLevel, recordsOf({award})});
    countBelongings(_session);
}

// Splits texts from numbers by the same test as set, so an attribute arrives in the same form at
// entry and at a later change.
SC_PLAYER_BASEDATA Player::baseData() const {
    SC_PLAYER_BASEDATA data{id()};
    for (const auto& [key, value] : _attrs) (value.isText() ? data.textAttrs : data.intAttrs).push_back({key, value});
    return data;
}

// Attributes that are not set come out as 0, such as the title and VIP level of a new player. The
// guild's name is used only while isInGuild confirms the membership.
Person Player::asPerson() const {
    const auto value = [this](AttributeDefine key) { return static_cast<int>(get(key)); };
    return {.id = id(),
            .name = name(),
            .sex = value(KING_SEX),
            .head = value(KING_HEAD),
            .frame = value(KING_PLAYER_HEAD_FRAME),
            .avatar = value(KING_AVATER),
            .title = value(KING_TITLE),
            .level = level(),
            .vip = value(KING_VIP_LEVEL),
            .power = get(KING_FIGHT),
            .guild = isInGuild(_session) ? text(KING_GUILD_NAME) : "",
            .province = _session.state<PlayerState>().home.province,
            .city = _session.state<PlayerState>().home.city};
}

// The player himself is read from his live record. For others the guild's name is replaced by what
// this session knows of it.
Person personOf(Session& session, const PlayerId& id) {
    const Player own(session);
    if (id == own.id()) return own.asPerson();
    Person person = personOf(id);
    person.guild = guildNameOf(session, person);
    return person;
}

void registerPlayer(Script& script) {
    script.onEnter(
        [](Session& session) {
            const Player player(session);
            session.send(player.baseData());
            // Only a new player is told which features are open at his level; the veteran gets no
            // such list from here.
            if (!isVeteran(session)) session.send(SC_SEND_MODULE_LIST{unlockedBetween(0, player.level())});
        },
        kFirst);
    script.onEnter([](Session& session) { session.send(SC_PLAYER_ENDDATA{}); }, kLast);
    script.on<CS_REQUEST_PLAYER_ATTR>([](Session& session, const auto&) { session.send(Player(session).baseData()); });

    script.on<CS_CHANGE_NAME>(rename);
    script.on<CS_GET_RANDOM_NAME>(offerName);
    // The first choice of name costs nothing, unlike a rename. A man keeps the head he started
    // with.
    script.on<CS_INIT_NAME>([](Session& session, const CS_INIT_NAME& request) {
        Player(session).set(KING_NAME, request.name);
        Player(session).set(KING_SEX, request.sex);
        if (request.sex != SEX_MAN) Player(session).set(KING_HEAD, kLadyHead);
        session.send(SC_INIT_NAME{});
    });

    keep(script, &PlayerState::home);
    script.on<CS_CHANGE_CITY>([](Session& session, const CS_CHANGE_CITY& request) {
        // The assignment yields the stored packet, so what is kept is also the answer. asPerson
        // reads the province and city from it.
        session.send(session.state<PlayerState>().home = {request.province, request.city});
    });

    script.on<CS_COIN_EXCHANGE>(exchangeCoins);
    onNewDay<&renewOffers>(script);
    script.amend<SC_COIN_EXCHANGE_LIST>([](Session& session, SC_COIN_EXCHANGE_LIST& packet) {
        PlayerState& state = session.state<PlayerState>();
        // The first list to pass is taken over as the offers of the day. From then on each one is
        // replaced by the session's own, so purchases already made are not undone by sending the
        // list again.
        if (state.offersOfDay.empty()) {
            state.offers = state.offersOfDay = packet.list;
            state.offersResetTime = packet.resetTime;
        }
        packet = {state.offers, state.offersResetTime};
    });
}

}  // namespace standin
