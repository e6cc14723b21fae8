/*
 * Walks a value through its TypeInfo and overwrites it from a seeded random stream, so the same
 * code serves records, lists, maps and JSON of whatever type. `fill` replaces what it reaches,
 * while `spoil` leaves most of it alone and calls `fill` for the parts it replaces outright. Both
 * recurse and share one stream, so adding, dropping or reordering a single draw changes everything
 * that a known seed yields after it.
 */
#include "support/HostileValues.h"

#include "base/Json.h"
#include "base/Random.h"

namespace {

using Kind = TypeInfo::Kind;
using namespace std::string_view_literals;

// Repeats are weights: `pick` takes each place equally often, so 1 comes up in 3 of 15 draws and
// 1001 in one.
constexpr std::int64_t kPlausibleNumbers[] = {0, 0, 1, 1, 1, 2, 2, 3, 4, 5, 6, 10, 100, 101, 1001};
constexpr std::int64_t kOddNumbers[] = {0,         -1,        -2,        127,       -128,          255,
                                        32767,     1'000'000, INT32_MAX, INT32_MIN, INT32_MAX - 1, 1'750'075'200,
                                        INT64_MAX, INT64_MIN};
// 3e38 is just below the largest float, so it stays finite in a float field too.
constexpr double kOddReals[] = {0, -1, 0.5, -0.5, 1e-30, 1e18, 3e38, -3e38};
constexpr std::string_view kPlausibleTexts[] = {"1", "2", "3", "1001", "Zhao Yun"};
// The entry with a NUL needs its `sv` suffix, because a view made from a plain literal would end
// before the NUL.
constexpr std::string_view kOddTexts[] = {"",
                                          "0",
                                          "-1",
                                          " ",
                                          "99999999999999999999",
                                          "1e999",
                                          "nan",
                                          "赵云🐉",
                                          "\xff\xfe\xc0",
                                          "cut \xe8\xb5",
                                          "a\0b"sv,
                                          "line\nbreak",
                                          "{0}{1}{}%s%n",
                                          "<font color=#ff0000>red",
                                          "</font><br/><",
                                          "<img src=../../x width=-1 height=1e9/>",
                                          "../../outside",
                                          "[1,{\"a\":",
                                          ",,|;:_&=#"};

class Generator {
public:
    // An odd seed makes about 60% of the choices odd, an even one about 10%.
    explicit Generator(std::uint64_t seed) : _random(seed), _oddShare(seed % 2 ? 0.6 : 0.1) {}

    void fill(const TypeInfo& type, void* value, int depth) {
        switch (type.kind) {
            case Kind::Bool: *static_cast<bool*>(value) = _random.between(0, 1); return;
            // Draws again until the field accepts the number, so a narrow type costs more draws
            // than a wide one.
            case Kind::Integer:
                while (!type.writeInteger(value, number())) continue;
                return;
            case Kind::Real: return type.writeReal(value, isOdd() ? pick(kOddReals) : _random.fraction());
            case Kind::Text: *static_cast<std::string*>(value) = text(); return;
            case Kind::Any: *static_cast<Json*>(value) = any(depth); return;
            case Kind::Optional:
            case Kind::List:
            case Kind::Columns:
                type.resize(value, length(depth));
                // Asks for the count after the resize instead of trusting the requested length, so
                // it visits just the elements that exist.
                for (std::size_t i = 0; i < type.count(value); ++i)
                    fill(type.element(), type.elementAt(value, i), depth + 1);
                return;
            case Kind::Map:
                // Keys are cut to int: INT64_MAX becomes -1 and INT64_MIN becomes 0.
                for (int left = length(depth); left > 0; --left)
                    fill(type.element(), type.insert(value, static_cast<int>(number())), depth + 1);
                return;
            case Kind::Record:
                // A record does not add to the depth, so lists directly in the outermost record
                // still count as outermost.
                for (const FieldInfo& field : type.fields) fill(field.type(), field.in(value), depth);
        }
    }

    void spoil(const TypeInfo& type, void* value, int depth) {
        switch (type.kind) {
            case Kind::Integer:
                if (!isSpoilt()) return;
                // Of the tenth of numbers that change, a third are drawn anew; the others move by
                // at most 2, and a step of 0 leaves them as they were.
                if (_random.between(0, 2) == 0) return fill(type, value, depth);
                type.writeInteger(value, type.readInteger(value) + _random.between(-2, 2));
                return;
            case Kind::Bool:
            case Kind::Real:
            case Kind::Text:
            case Kind::Any:
                if (isSpoilt()) fill(type, value, depth);
                return;
            case Kind::Optional:
            case Kind::List:
            case Kind::Columns:
                // Empties, halves or keeps the list and never lengthens it: 5 elements become 0, 2
                // or 5. The survivors are then spoilt one by one.
                if (isSpoilt()) type.resize(value, type.count(value) * _random.between(0, 2) / 2);
                for (std::size_t i = 0; i < type.count(value); ++i)
                    spoil(type.element(), type.elementAt(value, i), depth + 1);
                return;
            case Kind::Map:
                // The keys stay as they are; `insert` with a present key serves to reach its
                // element.
                for (const int key : type.keys(value)) spoil(type.element(), type.insert(value, key), depth + 1);
                return;
            case Kind::Record:
                for (const FieldInfo& field : type.fields) spoil(field.type(), field.in(value), depth);
        }
    }

private:
    template <class T, std::size_t N>
    T pick(const T (&choices)[N]) {
        return choices[_random.between(0, N - 1)];
    }

    bool isSpoilt() { return _random.between(0, 9) == 0; }
    bool isOdd() { return _random.fraction() < _oddShare; }
    std::int64_t number() { return isOdd() ? pick(kOddNumbers) : pick(kPlausibleNumbers); }

    std::string text() {
        if (!isOdd()) return std::string(pick(kPlausibleTexts));
        // One odd text in 16 is the long one, since `between` includes both ends.
        return _random.between(0, 15) ? std::string(pick(kOddTexts)) : std::string(2000, 'W');
    }

    /// Only outermost lists get long, and deep ones stay empty, which bounds the whole.
    int length(int depth) {
        // Elements can thus nest through depths 0 to 3. This also ends types that contain
        // themselves, such as a tree of children.
        if (depth > 3) return 0;
        if (!isOdd()) return _random.between(1, 3);
        return depth == 0 && _random.between(0, 2) == 0 ? _random.between(4, 40) : 0;
    }

    Json any(int depth) {
        // Below depth 3 only null, a number or a text can come, which ends the recursion.
        switch (_random.between(0, depth > 3 ? 2 : 4)) {
            case 0: return {};
            case 1: return number();
            case 2: return text();
            // Braces evaluate their elements from left to right, so the draws keep one order with
            // every compiler.
            case 3: return Json::array({any(depth + 1), any(depth + 1)});
            default: return Json::object({{text(), any(depth + 1)}});
        }
    }

    Random _random;
    double _oddShare;
};

}  // namespace

void fillHostile(const TypeInfo& type, void* value, std::uint64_t seed) {
    Generator(seed).fill(type, value, 0);
}

void spoil(const TypeInfo& type, void* value, std::uint64_t seed) {
    Generator(seed).spoil(type, value, 0);
}

std::shared_ptr<void> makeHostile(const TypeInfo& type, std::uint64_t seed) {
    std::shared_ptr<void> value = type.create();
    fillHostile(type, value.get(), seed);
    return value;
}
