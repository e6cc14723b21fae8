#pragma once

#include "package/chat/ChatEvents.h"
#include "package/common/ViewPart.h"
#include "platform/qx/EditBox.h"

struct CS_CHAT_SEND;
class ItemVo;

/// What the player is writing: the text, and the items and the mention that go with it. An item stands in the text
/// under its name, and travels under its template and name.
class ChatInput : public ViewPart {
public:
    using ViewPart::ViewPart;
    void setUp() override;

    void clear();
    void setPlaceholder(std::string_view text) { _edit->setPlaceholder(text); }
    /// An emoticon, or something from the bag.
    void add(const FaceChoice& choice);
    /// Takes the place of all that was written.
    void mention(const std::string& name, const PlayerId& playerId);

    /// The message, but for its place. Nothing, with a toast, when it cannot go.
    std::optional<CS_CHAT_SEND> compose(int levelNeeded) const;

private:
    /// How an item stands in the text, and how it travels.
    struct Placeholder {
        std::string shown, sent;
    };

    void addFace(int face);
    void addItem(ChatDefine::FaceType kind, const ItemVo& item);
    void setText(const std::string& text);
    void onTextChanged();

    Ref<EditBox> _edit = find<EditBox>("edit_input");
    ChatParams _params;
    ServerItems _items;
    /// One for each kind that the text still names.
    std::map<ChatDefine::FaceType, Placeholder> _placeholders;
    int _faceCount = 0;
};
