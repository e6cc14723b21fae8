/*
 * Turns a chat message into rich text markup. decodeChatMsg picks a decoder by the message's type.
 * What a player typed goes through TypedText, which keeps it apart from the markup put in between,
 * so that the word filter and the escaping touch the typed parts alone; the other types mostly
 * fill a language text with arguments. Links carry a type number and fields parted by '#', the
 * form that handleMsg takes apart again.
 */
#include "package/chat/ChatUtil.h"

#include "base/Ranges.h"
#include "base/Text.h"
#include "core/config/Lang.h"
#include "package/chat/model/ChatModel.h"
#include "package/chat/model/vo/ChatVo.h"
#include "package/fashion/FashionTables.h"
#include "package/hero/model/vo/HeroOtherVo.h"
#include "platform/qx/RichText.h"
#include "platform/qx/WordFilterUtil.h"

using ChatDefine::ChatMsgType, ChatDefine::ChatParamType;

namespace {

constexpr TextId kWatchBattle{17602}, kSeasonCard{31032};
constexpr std::string_view kBattleColor = "#67de45", kMentionColor = "#139020";

std::string coloured(std::string_view color, std::string_view text) {
    return fmt::format("<font color='{}'>{}</font>", color, text);
}

/// The text is markup; the value may be anything.
std::string link(std::string_view value, std::string_view text, std::string_view color = {}) {
    const std::string look = color.empty() ? "" : fmt::format("color='{}' ", color);
    // The value is escaped here, but the text goes in as it is, so a caller that shows a player's
    // words has to escape them first.
    return fmt::format("<font {}touch='true' underline=1 value='{}'>{}</font>", look, escapeRichText(value), text);
}

std::string valueOf(ChatParamType type, std::string_view rest) {
    return fmt::format("{}#{}", static_cast<int>(type), rest);
}

/// Names a message, for links that need more of it than they hold.
std::string placeOf(const ChatVo& message) {
    // Channel 2, room 1 and id 57 give "2#1#57". findMessage in the link code reads the fields in
    // this order, so both must change together.
    return fmt::format("{}#{}#{}", static_cast<int>(message.getChannelId()), message.getRoomId(), message.getId());
}

std::string face(int id) {
    return fmt::format(
        "<image valign=center width = 39 height = 39 color = '#ffffff' src=icons/faceImg/{}.png></image>", id);
}

/// An item that a parameter names, as "1001", "1001,5" or "{id=1001,num=5}".
struct NamedItem {
    ConfigRow<ItemCfg> row;
    std::int64_t count = 1;

    // In "{id=1001,num=5}" the comma splits off "{id=1001", which gives the id 1001, and
    // ",num=5}", which gives the count 5. Without a comma the count stays 1. An id that matches no
    // item leaves the row empty, and text, color and placeholder may be called only after a test
    // of it; plain tests it itself.
    explicit NamedItem(std::string_view param) {
        const std::size_t comma = param.find(',');
        row = ConfigManager::getItemConfig(static_cast<int>(firstNumber(param.substr(0, comma)).value_or(0)));
        if (comma != std::string_view::npos) count = firstNumber(param.substr(comma)).value_or(1);
    }

    std::string text() const { return fmt::format("{}*{}", row->name, count); }
    std::string_view color() const { return TINT_ITEM_COLOR_STR_TEXT[row->quality]; }
    std::string plain() const { return row ? coloured(color(), text()) : ""; }
    /// Stands for the item in the content.
    std::string placeholder() const { return fmt::format("{{{},{}}}", row.key(), row->name); }

private:
    static std::optional<std::int64_t> firstNumber(std::string_view text) {
        // Without a digit the start is the end of the text, and an empty string is parsed. When
        // the digits run to the end, substr cuts the oversized length to what is there.
        const std::size_t start = std::min(text.find_first_of("0123456789"), text.size());
        return parseInteger(text.substr(start, text.find_first_not_of("0123456789", start) - start));
    }
};

/// What a player typed, in pieces between which markup has been put.
class TypedText {
public:
    struct Piece {
        std::string text;
        // Such a piece goes out unchanged: it is not searched, filtered or escaped.
        bool isMarkup = false;
    };

    explicit TypedText(std::string typed) : _pieces{{std::move(typed)}} {}

    bool isEmpty() const { return _pieces.size() == 1 && _pieces.front().text.empty(); }
    // Throws away whatever was there, typed text included.
    void set(std::string markup) { _pieces = {{std::move(markup), true}}; }

    /// Wherever the player typed that.
    void replace(std::string_view typed, const std::vector<Piece>& replacement) {
        // An empty code marks no place. It can come from a mention whose parameter begins with
        // '#'.
        if (typed.empty()) return;
        // The list is emptied before the loop and rebuilt in order, while the loop walks the old
        // pieces.
        for (const Piece& piece : std::exchange(_pieces, {})) {
            // Markup that is already in must not be searched, or a typed word such as "font" would
            // tear a tag apart.
            if (piece.isMarkup) {
                _pieces.push_back(piece);
                continue;
            }
            // "hi #12 yo" split at "#12" gives "hi " and " yo", and the replacement goes between
            // them. Text without the code comes back as one typed piece.
            const std::vector<std::string> rest = split(piece.text, typed);
            for (std::size_t i = 0; i < rest.size(); ++i) {
                if (i > 0) appendAll(_pieces, replacement);
                _pieces.push_back({rest[i]});
            }
        }
    }

    /// Forbidden words are masked, also when blanks part their letters.
    std::string toMarkup() const {
        const WordFilterUtil& filter = WordFilterUtil::get();
        // Each typed piece is tested without its blanks, so "b a d" is judged as "bad". One hit is
        // enough to drop the blanks from every typed piece, because the filter below can mask the
        // word only when its letters stand together.
        const bool hidesWords = std::ranges::any_of(_pieces, [&](const Piece& piece) {
            return !piece.isMarkup && filter.filter(replaceAll(piece.text, " ", "")).hits > 0;
        });
        std::string markup;
        for (const Piece& piece : _pieces) {
            const std::string text = hidesWords && !piece.isMarkup ? replaceAll(piece.text, " ", "") : piece.text;
            // The filter runs before the escaping, so that it sees the letters as typed and not
            // entities.
            markup += piece.isMarkup ? text : escapeRichText(filter.filter(text).text);
        }
        // The result is never empty; a message without text becomes one blank.
        return markup.empty() ? " " : markup;
    }

private:
    std::vector<Piece> _pieces;
};

std::string sharedFashion(TextId text, std::string_view param) {
    const auto fashion = ConfigManager::getFashionCfg(parseInt(param).value_or(0));
    const auto item = fashion ? ConfigManager::getItemConfig(fashion->tid) : ConfigRow<ItemCfg>();
    // A fashion or item without a row still shows the sentence, with nothing in its gap.
    if (!item) return lang(text, "");
    return lang(text, link(valueOf(ChatParamType::itemType, toText(item.key())), item->name,
                           ITEM_COLOR_STR_TEXT[item->quality]));
}

void showItem(TypedText& text, const ChatVo& message, std::string_view param) {
    const NamedItem item(param);
    if (!item.row) return;
    // The link names the message as well as the item, because a SPECIAL item is shown from the
    // message's own data.
    const std::string value = valueOf(ChatParamType::itemType, fmt::format("{}#{}", item.row.key(), placeOf(message)));
    const std::string shown = link(value, fmt::format("[{}]", item.text()), item.color());
    // A message without typed text consists of the item alone. Otherwise the link goes wherever
    // the placeholder stands, as in "{1001,Sword}"; the id and the name must both match what was
    // typed.
    text.isEmpty() ? text.set(shown) : text.replace(item.placeholder(), {{shown, true}});
}

void markMention(TypedText& text, std::string_view param) {
    // The mention is what stands before the first '#': "@abc#77" marks "@abc" in the text.
    const std::size_t end = param.find('#');
    if (end == std::string_view::npos) return;
    const std::string mention(param.substr(0, end));
    // The mention goes back in as a typed piece between two tags, so it is still filtered and
    // escaped.
    text.replace(mention,
                 {{fmt::format("<font underline=1 color='{}'>", kMentionColor), true}, {mention}, {"</font>", true}});
}

std::string decodePlayerChat(const ChatVo& message) {
    TypedText text(message.getCentent());
    // The codes are read from the message as it was typed, while the replacements gather in the
    // text. A code that occurs twice is listed twice, but the first round has already replaced
    // both.
    for (const std::string& code : ChatUtil::checkFace(message.getCentent()))
        text.replace(code, {{face(parseInt(code.substr(1)).value_or(0)), true}});
    for (const auto& [type, param] : message.getParam()) {
        if (type == ChatParamType::itemType) showItem(text, message, param);
        if (type == ChatParamType::callSomeone) markMention(text, param);
        // A shared fashion takes the place of everything gathered so far.
        if (type == ChatParamType::Fashion) text.set(sharedFashion(message.getLanguageId(), param));
    }
    return text.toMarkup();
}

/// Greets the new member whom the message names.
std::string welcomeLink(const ChatVo& message) {
    // The link carries the message's txtType parameter, which fills the greeting when it is
    // followed, and shows the welcomeNewbie parameter.
    return link(valueOf(ChatParamType::welcomeNewbie, message.getParam(ChatParamType::txtType)),
                fmt::format("[{}]", escapeRichText(message.getParam(ChatParamType::welcomeNewbie))));
}

std::string itemInNotice(const ChatVo& message, std::string_view param) {
    const NamedItem item(param);
    if (!item.row || message.getCentent().empty()) return item.plain();
    // With content, the argument is that whole content, in which the item's placeholder gives way
    // to its coloured name.
    return replaceAll(message.getCentent(), item.placeholder(), item.plain());
}

std::string decodeSystemInfo(const ChatVo& message) {
    // Without a text to fill, the content is shown as it stands.
    if (!message.getLanguageId()) return message.getCentent();
    const int channel = static_cast<int>(message.getChannelId());
    // Each parameter yields one argument, in order. An unknown item yields an empty string and not
    // a gap in the list, so the arguments after it keep their places in the text.
    return langTable(message.getLanguageId(), mapped(message.getParam(), [&](const ChatParam& argument) {
                         const auto& [type, param] = argument;
                         switch (type) {
                             case ChatParamType::txtType: return escapeRichText(param);
                             case ChatParamType::welcomeNewbie: return welcomeLink(message);
                             case ChatParamType::itemType: return itemInNotice(message, param);
                             case ChatParamType::vedio: return ChatUtil::decodeVedioChat(param, channel);
                             case ChatParamType::ItemTid: return ChatUtil::decodeItemTid(param);
                             default: return ChatUtil::decodeLink(type, param);
                         }
                     }));
}

std::string decodeShareInfo(const ChatVo& message) {
    std::vector<std::string> arguments;
    // Unlike in system messages, parameters of other types are passed over and take no place among
    // the arguments.
    for (const auto& [type, param] : message.getParam()) {
        if (type == ChatParamType::txtType) arguments.push_back(escapeRichText(param));
        if (type == ChatParamType::vedio)
            arguments.push_back(ChatUtil::decodeVedioChat(param, static_cast<int>(message.getChannelId())));
    }
    return langTable(message.getLanguageId(), arguments);
}

std::string decodeHeroInfo(const ChatVo& message) {
    const Ref<HeroVo>& hero = message.getHeroInfo();
    if (!hero) return lang(message.getLanguageId(), "");
    // The star count serves as the index of the colour; more stars than RED stands for are shown
    // as RED.
    const int quality = std::min(hero->getStar(), ITEM_COLOR_TYPE::RED);
    // The link holds just the place of the message; the hero is read from there when the link is
    // followed.
    return lang(message.getLanguageId(),
                link(valueOf(ChatParamType::HeroInfo, placeOf(message)),
                     fmt::format("[{}]", coloured(TINT_ITEM_COLOR_STR_TEXT[quality], hero->getName()))));
}

std::string decodeUncommonStep(const ChatVo& message) {
    return lang(message.getLanguageId()) +
           link(valueOf(ChatParamType::UncommonStep, placeOf(message)), fmt::format("[{}]", lang(kSeasonCard)));
}

}  // namespace

std::string ChatUtil::decodeChatMsg(const ChatVo& message) {
    switch (message.getType()) {
        case ChatMsgType::playerChat: return decodePlayerChat(message);
        case ChatMsgType::fight:
        case ChatMsgType::shareTask: return decodeShareInfo(message);
        case ChatMsgType::heroInfo: return decodeHeroInfo(message);
        case ChatMsgType::system: return decodeSystemInfo(message);
        case ChatMsgType::UncommonStep: return decodeUncommonStep(message);
        default: return {};
    }
}

std::vector<std::string> ChatUtil::checkFace(std::string_view text) {
    std::vector<std::string> codes;
    // The search goes on right after each '#', so in "##5" the second one is still found.
    for (std::size_t start = text.find('#'); start != std::string_view::npos; start = text.find('#', start + 1)) {
        // A code ends at the first character that is no digit, or with the text: "hi #12x" gives
        // "#12".
        const std::size_t end = std::min(text.find_first_not_of("0123456789", start + 1), text.size());
        const auto id = parseInt(text.substr(start + 1, end - start - 1));
        // A '#' without a number, or with an id that the model calls invalid, stays plain text.
        if (id && !ChatModel::isInvalidEnjoyId(*id)) codes.emplace_back(text.substr(start, end - start));
    }
    return codes;
}

std::string ChatUtil::decodeItemInfo(std::string_view param) {
    return NamedItem(param).plain();
}

std::string ChatUtil::decodeVedioChat(std::string_view param, int channel) {
    // The battle is what stands before the first '#', or the whole parameter without one: "abc#9"
    // in channel 2 becomes "abc#2".
    const std::string value = fmt::format("{}#{}", param.substr(0, param.find('#')), channel);
    return link(valueOf(ChatParamType::vedio, value), lang(kWatchBattle), kBattleColor);
}

std::string ChatUtil::decodeItemTid(std::string_view param) {
    const NamedItem item(param);
    if (!item.row) return {};
    return link(valueOf(ChatParamType::ItemTid, toText(item.row.key())), fmt::format("[{}]", item.row->name));
}

std::string ChatUtil::decodeLink(ChatParamType type, std::string_view param) {
    // The parameter serves twice, as the link's field and as the text in brackets, and is escaped
    // separately for each.
    return link(valueOf(type, param), fmt::format("[{}]", escapeRichText(param)));
}
