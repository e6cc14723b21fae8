/*
 * Turns a JSON data file into the rules that a script answers with. `Script::addData` first reads
 * the file into plain structs and then converts the written rules one by one: audience, season,
 * conditions and packets. An entry rule goes to the stage of the file's order, a reply to the list
 * of the client packet it answers. Names are looked up and packets built while loading, so a
 * mistake there shows as an error with the file's name instead of during a later request.
 */
#include "base/Error.h"
#include "platform/net/Codec.h"
#include "standin/Placeholders.h"
#include "standin/Script.h"

namespace standin {

namespace {

// A rule as written, before its names are looked up. The underscore in `for_` is there because
// `for` is a C++ keyword.
struct WrittenRule {
    std::string on, for_, season;
    Json when, send;
    FIELDS(on, for_, season, when, send)
};

// `order` bears on the entry rules alone; replies are found by packet id.
struct DataFile {
    int order = Script::kDefaultOrder;
    std::vector<WrittenRule> entry, replies;
    FIELDS(order, entry, replies)
};

// The type is known only at run time, so the packet travels as a void pointer and needs its
// `TypeInfo` beside it.
std::shared_ptr<void> readPacket(const Json& fields, const TypeInfo& type) {
    std::shared_ptr<void> packet = type.create();
    readJson(fields, type, packet.get(), {.source = type.packetName, .strict = true});
    return packet;
}

// No value means no restriction, which an empty text and "both" say alike. Any other unknown word
// throws.
std::optional<AccountKind> readAudience(const std::string& text) {
    if (text.empty() || text == "both") return std::nullopt;
    require(text == "new" || text == "veteran", "\"for\" is \"new\", \"veteran\" or \"both\", not \"{}\"", text);
    return text == "new" ? AccountKind::NewPlayer : AccountKind::Veteran;
}

// An empty name gives no season; an unknown one throws, so that a misspelt season does not pass
// for a rule without one.
std::optional<Season> readSeason(const std::string& name) {
    const std::optional<Season> season = seasonNamed(name);
    require(season || name.empty(), "no season is named {}", name);
    return season;
}

/// Packets with placeholders are tried out on a sample request, so that their mistakes show at loading too.
void readPackets(const Json& send, const Catalogue& catalogue, const Placeholders& sample, Rule& rule) {
    // Lists may be nested; their packets join the rule in the order written.
    if (send.isArray()) {
        for (const Json& element : send.elements()) readPackets(element, catalogue, sample, rule);
        return;
    }
    for (const auto& [name, fields] : send.members()) {
        require(name.starts_with("SC_"), "{} is no server packet", name);
        const TypeInfo& type = catalogue.named(name);
        // A fixed packet is encoded once, here. One with placeholders depends on the request, so
        // its frame stays empty and its fields are kept for filling in later.
        const bool varies = Placeholders::occurIn(fields);
        const auto packet = varies ? readPacket(sample.fill(fields), type) : readPacket(fields, type);
        rule.packets.push_back({&type, fields, varies ? "" : wire::encodeFrame(type, packet.get())});
    }
}

Rule readRule(const WrittenRule& written, const Catalogue& catalogue) {
    Rule rule{.audience = readAudience(written.for_), .season = readSeason(written.season)};
    Placeholders sample;
    if (!written.on.empty()) {
        // Read as a request and written back, the conditions take the very form that a request's fields will have.
        const TypeInfo& type = catalogue.named(written.on);
        sample.request = writeJson(type, readPacket(written.when, type).get());
        // Only the fields named in `when` become conditions, with their values taken from the
        // sample.
        if (!written.when.isNull())
            for (const auto& [name, value] : written.when.members()) rule.when.emplace_back(name, sample.request[name]);
    }
    // An empty list passes this check and makes a rule that sends nothing.
    require(!written.send.isNull(), "a rule needs \"send\"");
    readPackets(written.send, catalogue, sample, rule);
    return rule;
}

}  // namespace

void Script::addData(const Json& data, std::string_view name) {
    const auto file = fromJson<DataFile>(data, {.source = name, .strict = true});
    // The reading above is given the name as its source; errors from converting the rules get it
    // in the handler below.
    try {
        for (const WrittenRule& rule : file.entry) {
            require(rule.on.empty() && rule.when.isNull(), "an entry rule has no \"on\" or \"when\"");
            // Files of the same order share a stage, where their rules stand in the order of
            // loading.
            _entryStages[file.order].rules.push_back(readRule(rule, _catalogue));
        }
        for (const WrittenRule& rule : file.replies) {
            require(rule.on.starts_with("CS_"), "a reply needs \"on\" with a client packet, not \"{}\"", rule.on);
            require(rule.season.empty(), "a reply has no season");
            _replies[_catalogue.named(rule.on).packetId].push_back(readRule(rule, _catalogue));
        }
    } catch (const Error& error) {
        fail("{}: {}", name, error.what());
    }
}

}  // namespace standin
