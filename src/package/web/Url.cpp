/*
 * Writes and reads form texts, in which pairs are joined by "&" and line breaks travel as "\r\n".
 */
#include "package/web/Url.h"

#include <charconv>

#include "base/Text.h"

namespace Url {

std::string urlEncode(std::string_view text) {
    std::string encoded;
    // The text "a b" followed by a line break becomes "a+b%0D%0A". The bytes are taken as
    // unsigned, so that those above 127 give two hex digits and not a negative number.
    for (const unsigned char byte : replaceAll(text, "\n", "\r\n")) {
        if (isAsciiAlnum(byte) || byte == '-' || byte == '_' || byte == '.' || byte == '~')
            encoded += static_cast<char>(byte);
        else
            encoded += byte == ' ' ? "+" : fmt::format("%{:02X}", byte);
    }
    return encoded;
}

std::string urlDecode(std::string_view text) {
    std::string decoded;
    for (std::size_t i = 0; i < text.size(); ++i) {
        unsigned char byte = 0;
        const char* digits = text.data() + i + 1;
        // Both digits must be present and valid: "%41" becomes "A", while "%4G" and a "%4" at the
        // end keep their percent sign as it stands.
        const bool isEscape =
            text[i] == '%' && i + 2 < text.size() && std::from_chars(digits, digits + 2, byte, 16).ptr == digits + 2;
        decoded += isEscape ? static_cast<char>(byte) : text[i] == '+' ? ' ' : text[i];
        if (isEscape) i += 2;
    }
    return replaceAll(decoded, "\r\n", "\n");
}

std::string makeData(const Params& params) {
    std::vector<std::string> pairs;
    for (const auto& [name, value] : params) pairs.push_back(urlEncode(name) + '=' + urlEncode(value.text));
    return join(pairs, "&");
}

std::string makeURL(std::string_view base, const Params& params) {
    return fmt::format("{}?{}", base, makeData(params));
}

std::map<std::string, std::string> parseURL(std::string_view text) {
    std::map<std::string, std::string> values;
    // Pairs without "=" are dropped and a later value replaces an earlier one, so "a=1&b&a=2"
    // gives only a = 2. Without a "?" the whole text is read.
    for (const std::string& pair : split(text.substr(0, text.find('?')), "&"))
        if (const std::size_t equals = pair.find('='); equals != pair.npos)
            values[pair.substr(0, equals)] = urlDecode(pair.substr(equals + 1));
    return values;
}

}  // namespace Url
