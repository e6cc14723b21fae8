/*
 * Writes a packet as one frame: a length header, then a MessagePack array of the packet number and
 * its fields. Encoder walks the TypeInfo and appends straight to the output, each array header
 * going out before its contents. The counts given ahead must therefore equal what is written
 * afterwards, above all between `widthOf` and `writeFields`.
 */
#include <msgpack/pack.hpp>

#include "base/Error.h"
#include "base/Json.h"
#include "platform/net/Codec.h"

namespace {

using Kind = TypeInfo::Kind;

// The packer asks nothing of its stream but this `write`.
struct Output {
    std::string bytes;
    void write(const char* data, std::size_t size) { bytes.append(data, size); }
};

/// How many places a record's fields take in its array.
std::size_t widthOf(const TypeInfo& record) {
    // A field of kind Columns is spread over its parent's array, one place per column: two plain
    // fields and one of three columns make 5.
    std::size_t width = 0;
    for (const FieldInfo& field : record.fields)
        width += field.type().kind == Kind::Columns ? field.type().element().fields.size() : 1;
    return width;
}

class Encoder {
public:
    explicit Encoder(Output& output) : _packer(output) {}

    void writePacket(const TypeInfo& type, const void* packet) {
        _packer.pack_array(1 + widthOf(type)).pack_int(type.packetId);
        writeFields(type, packet);
    }

private:
    void write(const TypeInfo& type, const void* value) {
        switch (type.kind) {
            case Kind::Bool: return writeBool(*static_cast<const bool*>(value));
            case Kind::Integer: _packer.pack_int64(type.readInteger(value)); return;
            case Kind::Real: _packer.pack_double(type.readReal(value)); return;
            case Kind::Text: return writeText(*static_cast<const std::string*>(value));
            case Kind::Any: return writeAny(*static_cast<const Json*>(value));
            // An empty optional goes out as nil, which the decoder takes as leaving the value
            // alone.
            case Kind::Optional: return type.count(value) ? write(type.element(), type.data(value)) : writeAny({});
            case Kind::List:
                _packer.pack_array(type.count(value));
                for (std::size_t i = 0; i < type.count(value); ++i) write(type.element(), type.elementAt(value, i));
                return;
            // Here the columns get an array of their own; as a record's field they go through
            // `writeFields` and share the record's array.
            case Kind::Columns: _packer.pack_array(type.element().fields.size()); return writeColumns(type, value);
            case Kind::Map:
                _packer.pack_map(type.count(value));
                for (const int key : type.keys(value)) {
                    _packer.pack_int(key);
                    write(type.element(), type.elementWithKey(value, key));
                }
                return;
            case Kind::Record: _packer.pack_array(widthOf(type)); return writeFields(type, value);
        }
    }

    void writeFields(const TypeInfo& type, const void* record) {
        for (const FieldInfo& field : type.fields) {
            if (field.type().kind == Kind::Columns)
                writeColumns(field.type(), field.in(record));
            else
                write(field.type(), field.in(record));
        }
    }

    // Turns rows into columns: {1, a} and {2, b} go out as [1, 2] and [a, b]. Without rows each
    // column is still an empty array, so the announced width holds.
    void writeColumns(const TypeInfo& type, const void* rows) {
        for (const FieldInfo& column : type.element().fields) {
            _packer.pack_array(type.count(rows));
            for (std::size_t i = 0; i < type.count(rows); ++i) write(column.type(), column.in(type.elementAt(rows, i)));
        }
    }

    void writeAny(const Json& json) {
        if (json.isNull()) {
            _packer.pack_nil();
        } else if (json.isBool()) {
            writeBool(json.asBool());
        } else if (json.isInteger()) {
            // Tested before `isNumber`, so that a whole number keeps its 64 bits and does not pass
            // through a double.
            _packer.pack_int64(json.asInteger());
        } else if (json.isNumber()) {
            _packer.pack_double(json.asNumber());
        } else if (json.isText()) {
            writeText(json.asText());
        } else if (json.isArray()) {
            _packer.pack_array(json.elements().size());
            for (const Json& element : json.elements()) writeAny(element);
        } else {
            _packer.pack_map(json.members().size());
            for (const auto& [name, member] : json.members()) {
                writeText(name);
                writeAny(member);
            }
        }
    }

    void writeBool(bool value) { value ? _packer.pack_true() : _packer.pack_false(); }
    void writeText(const std::string& text) { _packer.pack_str(text.size()).pack_str_body(text.data(), text.size()); }

    // Keeps a reference to the Output, which must outlive the Encoder.
    msgpack::packer<Output> _packer;
};

}  // namespace

std::string wire::encodeFrame(const TypeInfo& type, const void* packet) {
    // Room for the header comes first and is filled in last, once the size is known.
    Output output{std::string(kHeaderSize, '\0')};
    Encoder(output).writePacket(type, packet);
    const std::size_t size = output.bytes.size() - kHeaderSize;
    require(size <= kMaxBodySize, "{}: {} bytes are too many for a packet", type.packetName, size);
    // Highest byte first, which fits a header of four bytes: 300 becomes 00 00 01 2C.
    for (std::size_t i = 0; i < kHeaderSize; ++i) output.bytes[i] = static_cast<char>(size >> (24 - 8 * i));
    return std::move(output.bytes);
}
