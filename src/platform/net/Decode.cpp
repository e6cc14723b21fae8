/*
 * Turns the MessagePack body of a packet into a C++ object laid out as its TypeInfo tells. The
 * body is first cut into a flat list of tokens, and one pass then moves forward through it, each
 * read function taking exactly the tokens of its own value. They all share that position, so an
 * unwanted value has to be skipped, or what follows would be read from the wrong place. Errors
 * travel outwards as a Fault, gain their path on the way and become one message at the end.
 */
#include "base/Error.h"
#include "base/Json.h"
#include "base/Text.h"
#include "platform/net/Codec.h"
#include "platform/net/Tokens.h"

namespace {

using Kind = TypeInfo::Kind;
using wire::Token;
using Wire = Token::Kind;

/// One byte can stand for a whole record, so the size of a body says little about the size of what it decodes to.
constexpr std::size_t kMaxDecodedSize = 64 << 20;

/// Gathers the path to the bad value on its way out, which costs a good packet nothing.
struct Fault {
    std::string reason;
    std::string path;
};

class Decoder {
public:
    explicit Decoder(std::string_view body) : _tokens(wire::tokenize(body)), _next(_tokens.data()) {}

    void readPacket(const TypeInfo& type, void* packet) {
        const std::size_t count = expect(take(), Wire::Array, "a list").size;
        // An empty list is caught first, since `count - 1` would wrap. The packet number itself
        // takes one place of the list.
        if (count == 0 || integerOf(take()) != type.packetId) throw Fault{"this is another packet"};
        readFields(type, packet, count - 1);
    }

private:
    const Token& take() {
        // Broken ends the list and is never stepped over, so `_next` cannot run past the end.
        if (_next->kind == Wire::Broken) throw Fault{_next->text};
        return *_next++;
    }

    static const Token& expect(const Token& token, Wire kind, const char* what) {
        if (token.kind != kind) throw Fault{fmt::format("expected {}", what)};
        return token;
    }

    // A Bool counts as 0 or 1 and 3.0 as 3, while 3.5 is refused. NaN differs from its own floor
    // and fails at once; infinity does not, and is stopped by the size check that keeps the cast
    // defined.
    static std::int64_t integerOf(const Token& token) {
        if (token.kind == Wire::Integer || token.kind == Wire::Bool) return token.integer;
        if (token.kind != Wire::Real || token.real != std::floor(token.real)) throw Fault{"expected a whole number"};
        if (std::abs(token.real) >= 0x1p63) throw Fault{"the number is too large"};
        return static_cast<std::int64_t>(token.real);
    }

    static double realOf(const Token& token, double largest = std::numeric_limits<double>::max()) {
        if (token.kind == Wire::Integer) return static_cast<double>(token.integer);
        // Written as a negation because NaN compares false with everything and must fail too. With
        // the limit for a float, 1e39 is refused before it can overflow.
        if (!(std::abs(expect(token, Wire::Real, "a number").real) <= largest)) throw Fault{"the number is not finite"};
        return token.real;
    }

    /// Some servers write a number as a text.
    static Token numberIn(const Token& token) {
        // Expects a Text token. Text that is no number comes back unchanged, so the caller's own
        // check reports it.
        const std::string_view text(token.text, token.size);
        if (const auto whole = parseInteger(text)) return {Wire::Integer, 0, {.integer = *whole}};
        if (const auto number = parseNumber(text)) return {Wire::Real, 0, {.real = *number}};
        return token;
    }

    static std::string textOf(const Token& token, bool mayBeNumber) {
        // An id sent as 5 or 5.0 becomes "5", while 5.5 fails in `integerOf`.
        if (mayBeNumber && (token.kind == Wire::Integer || token.kind == Wire::Real))
            return std::to_string(integerOf(token));
        expect(token, Wire::Text, "a text");
        return {token.text, token.size};
    }

    // Adds up over the whole packet, and has to be called before the memory is taken. With
    // elements of 256 bytes, 262144 of them just fit and one more fails.
    void spend(std::size_t count, std::size_t size) {
        _decodedSize += count * size;
        if (_decodedSize > kMaxDecodedSize) throw Fault{"too many elements"};
    }

    void resize(const TypeInfo& type, void* list, std::size_t count) {
        const Token& last = _tokens.back();
        // Every element takes at least one token, so a size above the number of tokens left before
        // Broken cannot be met. Without this test a few bytes could ask for billions of elements.
        if (count > static_cast<std::size_t>(&last - _next)) throw Fault{last.text};
        spend(count, type.element().size);
        // Emptying first drops the old elements, so a Nil in the list leaves a fresh element, not
        // an earlier value.
        type.resize(list, 0);
        type.resize(list, count);
    }

    /// What may also stand for a list or a record that holds nothing else.
    static bool isPlain(const Token& token) { return token.kind != Wire::Array && token.kind != Wire::Map; }

    // Nil leaves the value as it was, so defaults survive, and the overload below never sees a
    // Nil.
    void read(const TypeInfo& type, void* value) {
        const Token& token = take();
        if (token.kind != Wire::Nil) read(token, type, value);
    }

    void read(Token token, const TypeInfo& type, void* value) {
        // This and the other `<=` tests rely on the order in which Kind declares its values.
        if (token.kind == Wire::Text && type.kind <= Kind::Real) token = numberIn(token);
        switch (type.kind) {
            case Kind::Bool: *static_cast<bool*>(value) = integerOf(token) != 0; return;
            case Kind::Integer:
                if (!type.writeInteger(value, integerOf(token))) throw Fault{"the number is too large"};
                return;
            case Kind::Real:
                return type.writeReal(value, type.size == sizeof(float)
                                                 ? realOf(token, std::numeric_limits<float>::max())
                                                 : realOf(token));
            case Kind::Text: *static_cast<std::string*>(value) = textOf(token, type.isId); return;
            case Kind::Any: *static_cast<Json*>(value) = readAny(token); return;
            // An optional has no token of its own, so the same token goes on to its element.
            case Kind::Optional: type.resize(value, 1); return read(token, type.element(), type.data(value));
            case Kind::List:
                // A lone 7 for a list of integers reads as [7].
                if (isPlain(token) && type.element().kind <= Kind::Text) {
                    spend(1, type.element().size);
                    type.resize(value, 1);
                    return read(token, type.element(), type.data(value));
                }
                resize(type, value, expect(token, Wire::Array, "a list").size);
                return readElements(type.element(), type.data(value), type.element().size, token.size);
            case Kind::Columns: return skip(readColumns(type, value, expect(token, Wire::Array, "a list").size));
            case Kind::Map: return readMap(type, value, expect(token, Wire::Map, "a map").size);
            case Kind::Record:
                if (isPlain(token) && type.fields.size() == 1)
                    return read(token, type.fields.front().type(), type.fields.front().in(value));
                return readFields(type, value, expect(token, Wire::Array, "a record").size);
        }
    }

    // `stride` is the element size for a list and the row size for a column, where each step lands
    // on the same field of the next row.
    void readElements(const TypeInfo& type, void* first, std::size_t stride, std::size_t count) {
        for (std::size_t i = 0; i < count; ++i) try {
                read(type, static_cast<char*>(first) + i * stride);
            } catch (Fault& fault) {
                // The innermost level writes first and outer ones go before it: ".id", then
                // "[3].id", then ".items[3].id".
                fault.path.insert(0, fmt::format("[{}]", i));
                throw;
            }
    }

    // `count` is how many values the record's array still holds. Too few leave the later fields
    // untouched, too many are skipped. With 7 values for a plain field, three columns and another
    // plain field, it runs 7, 6, 3, 2, and the last 2 are skipped.
    void readFields(const TypeInfo& type, void* record, std::size_t count) {
        for (const FieldInfo& field : type.fields) try {
                if (count == 0) return;
                const TypeInfo& fieldType = field.type();
                if (fieldType.kind == Kind::Columns) {
                    count = readColumns(fieldType, field.in(record), count);
                } else {
                    read(fieldType, field.in(record));
                    --count;
                }
            } catch (Fault& fault) {
                fault.path.insert(0, fmt::format(".{}", field.name));
                throw;
            }
        skip(count);
    }

    /// Takes one list per column out of the `count` values that follow, and tells how many are left.
    std::size_t readColumns(const TypeInfo& type, void* rows, std::size_t count) {
        const TypeInfo& row = type.element();
        for (const FieldInfo& column : row.fields) try {
                if (count == 0) break;
                --count;
                const Token& list = take();
                const std::size_t size = list.kind == Wire::Nil ? 0 : expect(list, Wire::Array, "a list").size;
                // The first column alone sets the number of rows. If it has 3 values, a later
                // column of 5 fills 3 and skips 2, and one of 2 leaves the third row's field as it
                // was.
                if (&column == &row.fields.front()) resize(type, rows, size);
                const std::size_t used = std::min(size, type.count(rows));
                if (used) readElements(column.type(), column.in(type.data(rows)), row.size, used);
                skip(size - used);
            } catch (Fault& fault) {
                fault.path.insert(0, fmt::format(".{}", column.name));
                throw;
            }
        return count;
    }

    void readMap(const TypeInfo& type, void* map, std::size_t count) {
        for (std::size_t i = 0; i < count; ++i) {
            const std::int64_t key = integerOf(take());
            if (!std::in_range<int>(key)) throw Fault{"a key is too large"};
            try {
                // Counted entry by entry, because a map grows as its entries arrive and not at
                // once like a list.
                spend(1, type.element().size);
                read(type.element(), type.insert(map, static_cast<int>(key)));
            } catch (Fault& fault) {
                fault.path.insert(0, fmt::format("[{}]", key));
                throw;
            }
        }
    }

    // The tokenizer's nesting limit also bounds this recursion. Elements are added singly, so a
    // false size costs no memory before `take` meets Broken.
    Json readAny(const Token& token) {
        spend(1, sizeof(Json));
        Json::Array elements;
        Json::Members members;
        switch (token.kind) {
            case Wire::Bool: return token.integer != 0;
            case Wire::Integer: return token.integer;
            case Wire::Real: return realOf(token);
            case Wire::Text: return textOf(token, false);
            case Wire::Array:
                while (elements.size() < token.size) elements.push_back(readAny(take()));
                return Json::array(std::move(elements));
            case Wire::Map:
                while (members.size() < token.size) {
                    // A statement of its own, because the order in which arguments are evaluated
                    // is not fixed and the name must be taken before its value.
                    std::string name = textOf(take(), true);
                    members.emplace_back(std::move(name), readAny(take()));
                }
                return Json::object(std::move(members));
            default: return {};
        }
    }

    // Avoids recursion by adding the parts of a nested value to the count. For one value [1, [2,
    // 3]] the count goes 1, 2, 1, 2, 1, 0.
    void skip(std::size_t count) {
        for (; count > 0; --count) {
            const Token& token = take();
            if (token.kind == Wire::Array) count += token.size;
            if (token.kind == Wire::Map) count += 2 * std::size_t{token.size};
        }
    }

    // Must not change after construction, since `_next` points into it. Its text tokens point into
    // the body, which has to outlive the decoder.
    std::vector<Token> _tokens;
    const Token* _next;
    std::size_t _decodedSize = 0;
};

}  // namespace

int wire::packetIdOf(std::string_view body) {
    // `head[1]` exists whenever `head[0]` is an array, because at least the Broken token follows
    // it.
    const std::vector<Token> head = tokenize(body, 2);
    require(head[0].kind == Wire::Array && head[1].kind == Wire::Integer && std::in_range<int>(head[1].integer),
            "a packet does not begin with its number");
    return static_cast<int>(head[1].integer);
}

// After a failure the packet may be partly filled.
void wire::decodeBody(std::string_view body, const TypeInfo& type, void* packet) {
    try {
        Decoder(body).readPacket(type, packet);
    } catch (const Fault& fault) {
        fail("{}{}: {}", type.packetName, fault.path, fault.reason);
    }
}
