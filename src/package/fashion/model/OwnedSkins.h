#pragma once

#include <set>

#include "package/common/OwnedRecords.h"

/// The skins of one kind that the player owns, each for one hero template, and which templates' level-up dots the
/// player has seen.
template <class Skin>
class OwnedSkins {
public:
    using List = std::vector<Ref<Skin>>;

    /// In the order of the last packet that named the template.
    const List& ofHero(int heroTid) const {
        static const List kNone;
        const List* skins = findValue(_byHero, heroTid);
        return skins ? *skins : kNone;
    }
    Ref<Skin> find(int id) const { return _records.find(id); }
    bool contains(int id) const { return _records.contains(id); }

    template <class Entry>
    void add(int heroTid, const Entry& entry) {
        _records.fill(entry.id, [&](Skin& skin) { skin.parseServerData(entry); });
        insertUnique(_byHero[heroTid], _records.find(entry.id));
    }

    void removeOfHero(int heroTid) {
        for (const Ref<Skin>& skin : std::exchange(_byHero[heroTid], {})) _records.remove(skin->getId());
    }

    void clear() {
        _records.clear();
        _byHero.clear();
    }

    /// `ids` are all skins of the template.
    template <class Ids>
    bool hasLevelUpDot(int heroTid, const Ids& ids) const {
        return !_seenHeroes.contains(heroTid) && std::ranges::any_of(ids, [this](int id) {
            const Ref<Skin> skin = find(id);
            return skin && skin->getIsCanUpLv();
        });
    }

    bool hasLevelUpDot() const {
        const auto canLevelUp = [](const Ref<Skin>& skin) { return skin->getCfg()->time == 0 && skin->getIsCanUpLv(); };
        return std::ranges::any_of(_byHero, [&](const auto& entry) {
            return !_seenHeroes.contains(entry.first) && std::ranges::any_of(entry.second, canLevelUp);
        });
    }

    void silence(int heroTid) { _seenHeroes.insert(heroTid); }

private:
    OwnedRecords<int, Skin> _records;
    std::unordered_map<int, List> _byHero;
    std::set<int> _seenHeroes;
};
