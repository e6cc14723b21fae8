#pragma once

#include <set>

#include "base/Fields.h"

namespace standin {

/// Packets, and the enums that their fields hold. For the game's own, the build generates the calls of `add`.
class PacketList {
public:
    static const PacketList& ofGame();

    /// Each packet's number, name and fields in the order in which they travel, and then the values of each enum.
    std::string describe() const;

    template <Packet T>
    void add() {
        packets.push_back(&typeOf<T>());
        addEnumsOf<T>();
    }

    std::vector<const TypeInfo*> packets;
    /// How the compiler writes "E = Name, V = <" and the values from 0 on; those without a name begin with "(".
    std::map<const TypeInfo*, std::string_view> enums;

private:
    /// The highest value whose name is found.
    static constexpr int kMaxEnumValue = 255;

    template <class E, E... V>
    static std::string_view spellValues() {
        return __PRETTY_FUNCTION__;
    }

    template <class T>
    void addEnumsOf() {
        if constexpr (std::is_enum_v<T>) {
            enums[&typeOf<T>()] = []<int... V>(std::integer_sequence<int, V...>) {
                return spellValues<T, static_cast<T>(V)...>();
            }(std::make_integer_sequence<int, kMaxEnumValue + 1>());
        } else if constexpr (HasFields<T>) {
            if (_seen.insert(&typeOf<T>()).second)
                T{}.visitFields([&]<class... Field>(const Field&...) { (addEnumsOf<Field>(), ...); });
        } else if constexpr (requires { typename T::mapped_type; }) {
            addEnumsOf<typename T::mapped_type>();
        } else if constexpr (requires { typename T::value_type; }) {
            addEnumsOf<typename T::value_type>();
        }
    }

    std::set<const TypeInfo*> _seen;
};

}  // namespace standin
