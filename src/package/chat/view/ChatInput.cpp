/*
 * Keeps the edit box in step with the data that must travel beside its text. Faces, items and
 * mentions all go in through setText, which ends in onTextChanged, as typing does; there the text
 * is cut to length, the faces are counted and placeholders no longer named are dropped. At the end
 * compose swaps the shown names for the sent form and checks the message, leaving the box as it
 * is.
 */
#include "package/chat/view/ChatInput.h"

#include "base/Text.h"
#include "core/config/ConfigManager.h"
#include "core/utils/Utility.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/chat/ChatProtocol.h"
#include "package/chat/ChatUtil.h"
#include "package/global/KingData.h"
#include "package/tips/TipsController.h"

using ChatDefine::ChatParamType, ChatDefine::FaceType;

namespace {

constexpr TextId kNothingWritten{11011}, kTooManyFaces{11006}, kLevelTooLow{11013};
constexpr ParamId<int> kMostCharacters{394};

}  // namespace

void ChatInput::setUp() {
    _edit->setEventHandler(WidgetEvent::TextChanged, whileAlive([this] { onTextChanged(); }));
}

void ChatInput::clear() {
    _params.clear();
    _items.clear();
    // The empty text also empties the placeholders and the face count, through onTextChanged.
    setText("");
}

void ChatInput::add(const FaceChoice& choice) {
    if (choice.type == FaceType::enjoy) return addFace(choice.face);
    if (const Ref<ItemVo> item = BagController::get().getModel().getBagItemVoById(choice.item))
        addItem(choice.type, *item);
}

void ChatInput::addFace(int face) {
    if (_faceCount >= ChatDefine::MaxFaces) return TipsController::get().showTips(kTooManyFaces);
    setText(fmt::format("{}#{}", _edit->getText(), face));
}

void ChatInput::addItem(FaceType kind, const ItemVo& item) {
    // An item with template 1001 and number 3 gives "{id=1001,num=3}".
    _params.push_back({ChatParamType::itemType, fmt::format("{{id={},num={}}}", item.getTID(), item.getNum())});
    if (kind == FaceType::item && item.isSpecialType())
        _items = {{.id = item.getID(),
                   .tid = item.getTID(),
                   .num = item.getNum(),
                   .expired_time = item.getExpiredTime(),
                   .color = item.getColor(),
                   .source = item.getSource(),
                   .rune_info = item.getItemRune(),
                   .god_attrs = item.getItemGod()}};

    // Copied before the entry is overwritten, since the old name must still be found in the text.
    // A second item of the same kind thus takes the first one's place: "buy {Axe}" becomes "buy
    // {Bow}".
    const std::string earlier = _placeholders[kind].shown;
    // Stored before setText, so that its check can drop the entry again if the length limit cut
    // the name off.
    _placeholders[kind] = {fmt::format("{{{}}}", item.getName()),
                           fmt::format("{{{},{}}}", item.getTID(), item.getName())};
    const std::string& shown = _placeholders[kind].shown;
    setText(earlier.empty() ? _edit->getText() + shown : replaceAll(_edit->getText(), earlier, shown));
}

void ChatInput::mention(const std::string& name, const PlayerId& playerId) {
    const std::string text = "@" + name;
    _params = {{ChatParamType::callSomeone, fmt::format("{}#{}", text, playerId)}};
    _items.clear();
    setText(text);
}

void ChatInput::setText(const std::string& text) {
    _edit->setText(text);
    onTextChanged();
}

void ChatInput::onTextChanged() {
    const std::string& typed = _edit->getText();
    // Writes back only a text that was really cut. The lines below read the box again, because the
    // cut may have removed a face or a name.
    if (const std::string kept = utility::GetMaxLenStrWithDot(typed, ConfigManager::getSystemParam(kMostCharacters));
        kept != typed)
        _edit->setText(kept);
    _faceCount = static_cast<int>(ChatUtil::checkFace(_edit->getText()).size());
    std::erase_if(_placeholders,
                  [this](const auto& entry) { return !containsText(_edit->getText(), entry.second.shown); });
}

std::optional<CS_CHAT_SEND> ChatInput::compose(int levelNeeded) const {
    std::string text = _edit->getText();
    for (const auto& [kind, placeholder] : _placeholders) text = replaceAll(text, placeholder.shown, placeholder.sent);

    const auto refuse = [](auto&&... toast) {
        TipsController::get().showTips(toast...);
        return std::nullopt;
    };
    if (text.empty()) return refuse(kNothingWritten);
    // Faces can also be typed by hand, past the check in addFace.
    if (_faceCount > ChatDefine::MaxFaces) return refuse(kTooManyFaces);
    if (KingData::get().getLevel() < levelNeeded) return refuse(kLevelTooLow, levelNeeded);
    return CS_CHAT_SEND{.content = text, .params = _params, .items = _items};
}
