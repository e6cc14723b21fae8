/*
 * Flattens MessagePack into tokens in reading order, an array or map being a header token followed
 * by its contents. The parser calls the Collector's methods, whose answers tell it whether to go
 * on.
 */
#include "platform/net/Tokens.h"

#include <msgpack.hpp>

namespace {

using wire::Token;
using Kind = Token::Kind;

constexpr int kMaxDepth = 32;

/// The method names are the parser's.
struct Collector : msgpack::null_visitor {
    std::vector<Token> tokens;
    std::size_t limit = 0;
    int depth = 0;
    // Stands unless a method sets another reason, since a short body only makes the parser stop.
    const char* fault = "the packet is cut short";

    bool visit_nil() { return add({Kind::Nil, 0, {}}); }
    bool visit_boolean(bool value) { return add({Kind::Bool, 0, {.integer = value}}); }
    bool visit_negative_integer(std::int64_t value) { return add({Kind::Integer, 0, {.integer = value}}); }
    bool visit_positive_integer(std::uint64_t value) {
        // From 2^63 up a number does not fit the signed field and becomes a Real.
        return std::in_range<std::int64_t>(value) ? visit_negative_integer(static_cast<std::int64_t>(value))
                                                  : visit_float64(static_cast<double>(value));
    }
    bool visit_float32(float value) { return visit_float64(value); }
    bool visit_float64(double value) { return add({Kind::Real, 0, {.real = value}}); }
    bool visit_str(const char* text, std::uint32_t size) { return add({Kind::Text, size, {.text = text}}); }
    bool visit_bin(const char* bytes, std::uint32_t size) { return visit_str(bytes, size); }
    bool visit_ext(const char*, std::uint32_t) { return refuse("extension types are not used"); }
    bool start_array(std::uint32_t size) { return open(Kind::Array, size); }
    bool start_map(std::uint32_t size) { return open(Kind::Map, size); }
    bool end_array() { return close(); }
    bool end_map() { return close(); }
    void parse_error(std::size_t, std::size_t) { refuse("this is not MessagePack"); }

    bool add(const Token& token) {
        // The token that reaches the limit is still kept; then the parser stops.
        tokens.push_back(token);
        return tokens.size() < limit;
    }
    bool open(Kind kind, std::uint32_t size) {
        // 32 levels pass and the 33rd is refused.
        return ++depth > kMaxDepth ? refuse("nested too deeply") : add({kind, size, {}});
    }
    bool close() {
        --depth;
        return true;
    }
    bool refuse(const char* reason) {
        fault = reason;
        return false;
    }
};

}  // namespace

std::vector<Token> wire::tokenize(std::string_view body, std::size_t limit) {
    Collector collector;
    collector.limit = limit;
    collector.tokens.reserve(std::min(limit, body.size() / 2) + 1);
    msgpack::parse(body.data(), body.size(), collector);
    // Added after good input too, as the end mark for readers. Text tokens point into `body`,
    // which has to outlive the list.
    collector.tokens.push_back({Kind::Broken, 0, {.text = collector.fault}});
    return std::move(collector.tokens);
}
