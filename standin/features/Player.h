#pragma once

#include "package/global/GameDefine.h"
#include "package/global/PlayerProtocol.h"

namespace standin {

struct Person;
class Session;

/// The record of a session's player, for the handlers of other features: `Player(session).add(MoneyType::Coin, 500)`.
/// Every change is pushed to the client.
class Player {
public:
    explicit Player(Session& session);

    PlayerId id() const;
    std::string name() const;
    int level() const { return static_cast<int>(get(AttributeDefine::KING_LEVEL)); }
    Amount get(AttributeDefine key) const;
    std::string text(AttributeDefine key) const;
    /// A number or a text.
    void set(AttributeDefine key, Json value);

    Amount held(MoneyType type) const;
    void add(MoneyType type, Amount amount);
    /// False, and nothing is taken, when the player holds less.
    bool take(MoneyType type, Amount amount);
    /// Adds an item that is a currency, or with a negative count takes it. False for any other item.
    bool addIfCurrency(const ItemCount& item);
    /// Levels the player up as far as it reaches, and opens the features of the new levels.
    void addExp(Amount exp);

    SC_PLAYER_BASEDATA baseData() const;
    /// As he stands on the lists of others, but without heroes.
    Person asPerson() const;

private:
    Session& _session;
    std::map<AttributeDefine, Json>& _attrs;
};

/// Also for the player himself.
Person personOf(Session& session, const PlayerId& id);

}  // namespace standin
