/*
 * Fills the cells of the chat list. A cell must be made from the template that getTemplateName
 * gives for the same message, because show picks its filler by the same tests and looks the parts
 * up by name. Player messages and notices measure their text after setting it and fit the cell's
 * height to it. Taps lead on to links, the sender's head, a report, a red bag or a team request.
 */
#include "package/chat/view/ChatCells.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/wish/ActivityWishController.h"
#include "package/activity/wish/RedBagTables.h"
#include "package/activity/wish/model/ActivityWishModel.h"
#include "package/chat/ChatUtil.h"
#include "package/chat/model/vo/ChatVo.h"
#include "package/chat/view/ChatHead.h"
#include "package/common/CommonTexts.h"
#include "package/ornament/OrnamentTables.h"
#include "package/props/view/PropHead.h"
#include "package/teamarena/TeamArenaController.h"
#include "package/tips/TipsController.h"

using ChatDefine::channelID, ChatDefine::ChatParamType;

namespace {

constexpr TextId kBagUnknown{48137}, kBagEmpty{48138}, kBagTaken{30057};
constexpr TextId kLeaderPower{54010}, kTeamLevel{54011}, kTeamPower{54012}, kNoLimit{54013}, kLevel{37033};
constexpr double kHeadScale = 0.8, kUsedBagAlpha = 0.5;
/// What a bubble needs besides its text, and the room above and below the bubble.
constexpr Size kBubbleMargins{40, 20};
constexpr double kAroundBubble = 52, kAroundNotice = 60, kNoticeMargins = 20;

constexpr std::string_view kName = "<font color='#9e5714'>{}</font>";
constexpr std::string_view kVipBadge = "<img src='com_v.png width = 30,  height = 30' color='#ffffff'/>";

// Names go into markup, so they are escaped; otherwise characters in a name could be read as tags.
std::string named(std::string_view text) {
    return fmt::format(kName, escapeRichText(text));
}

// Own lines mirror those of others, as they are aligned right: another's reads name then badge, or
// name then city, and an own one badge then name, or city then name. The province channel shows
// the city and leaves the badge out.
std::string senderLine(const ChatVo& message) {
    const channelID channel = message.getChannelId();
    const bool isOwn = message.isSelf(), isLocal = channel == channelID::province;
    std::string line = named(message.getSenderName());
    if (message.isVip() && !isLocal)
        line = isOwn ? fmt::format("{} {}", kVipBadge, line) : fmt::format("{} {}", line, kVipBadge);
    if (isLocal) {
        const std::string city = named(message.getCityName());
        line = isOwn ? city + "  " + line : line + "  " + city;
    }
    // The server name goes in front on both sides, and so also before an own badge.
    if (channel == channelID::corssServer || channel == channelID::NationWar)
        line = named(message.getServerName()) + line;
    return lang(isOwn ? CommonText::kAlignRight : CommonText::kAlignLeft, line);
}

void showText(RichLabel& label, std::string_view text) {
    label.setText(ChatUtil::forLightGround(text));
    label.setEventHandler(WidgetEvent::ElementClicked,
                          detached([](const WidgetEventArgs& element) { ChatUtil::handleMsg(element); }));
}

void showSender(Widget& cell, const Ref<ChatVo>& message) {
    const Ref<Widget> head = cell.find("wt_head");
    PropHead::createHead(head, message->getHeadIcon(),
                         {.frameId = message->getHeadBg(), .sex = message->getSex(), .scale = kHeadScale});
    // An own head gets no touch handling.
    if (!message->isSelf()) ChatHead::bindTouches(head, message);
}

void showTitle(Picturebox& picture, int titleId) {
    const auto title = ConfigManager::getTitleCfg(titleId);
    // A title without a row hides the picture, so that none from before stays visible.
    picture.setVisible(static_cast<bool>(title));
    if (title) picture.setPicture(fmt::format("chat_txt_cn_honor_{}.png", title->resource));
}

void showPlayerMessage(Widget& cell, const Ref<ChatVo>& message) {
    showSender(cell, message);
    cell.find<RichLabel>("rlab_name")->setText(senderLine(*message));
    showTitle(*cell.find<Picturebox>("img_title"), message->getTitleId());

    const auto text = cell.find<RichLabel>("rlab_text");
    showText(*text, lang(CommonText::kAlignLeft, ChatUtil::decodeChatMsg(*message)));
    // The size can be read only once the text is set. Rounded up and with margins, a text of 200.3
    // by 50 gives a bubble of 241 by 70 and a cell at least 122 high.
    const Size size = text->getTextSize();
    text->setSize(std::ceil(size.width) + kBubbleMargins.width, std::ceil(size.height) + kBubbleMargins.height);
    // The larger value wins, so a short text does not shrink the cell below the height it has.
    cell.setHeight(std::max(cell.getHeight(), text->getHeight() + kAroundBubble));

    if (message->isSelf()) return;
    const Ref<Widget> report = cell.find("btn_report");
    report->setVisible(message->isAd());
    // The handler holds its own reference, so the message can still be reported after it has left
    // the store.
    report->setClickHandler(detached([message] { ChatHead::report(*message); }));
}

void showNotice(Widget& cell, const Ref<ChatVo>& message) {
    const int tag = message->getParamNumber(ChatParamType::systemType);
    // Tags count from 1 and the array from 0, so tag 5 takes index 4. A missing parameter reads as
    // 0 and gives -1, for which there is no picture. Subtracting as long long keeps even the
    // smallest int from overflowing.
    const auto* picture = tryAt(ChatDefine::ChatTag, tag - 1LL);
    const auto tagPicture = cell.find<Picturebox>("img_tag");
    tagPicture->setVisible(picture != nullptr);
    if (picture) tagPicture->setPicture(*picture);

    const auto text = cell.find<RichLabel>("rlab_text");
    showText(*text, ChatUtil::decodeChatMsg(*message));
    const double height = std::ceil(text->getTextSize().height);
    text->setHeight(height + kNoticeMargins);
    // The cell's height is set outright, with no minimum: a text 44.2 high counts as 45, which
    // makes the label 65 and the cell 105.
    cell.setHeight(height + kAroundNotice);
}

/// How a bag looks that has nothing left for the player.
struct UsedBag {
    std::string_view picture;
    TextId state;
    Color color = Color::hex(0x70573a);
};

// No value means that the bag is shown at full strength and without a state text. A bag that the
// model does not know looks opened.
std::optional<UsedBag> usedBag(const ActivityRedBagVo* bag) {
    if (!bag) return UsedBag{"red_bag_opened.png", kBagUnknown};
    if (bag->state == RedBagState::Got) return UsedBag{"red_bag_opened.png", kBagTaken, Color::hex(0x139020)};
    if (bag->state == RedBagState::Empty) return UsedBag{"red_bag_icon.png", kBagEmpty};
    return std::nullopt;
}

void openRedBag(int id) {
    ActivityWishController& redBags = ActivityWishController::get();
    // Looked up again at the tap, as the bag's state may have changed since the cell was filled.
    const ActivityRedBagVo* bag = redBags.getModel().getRedBagInfo(id);
    if (!bag) return TipsController::get().showTips(kBagUnknown);
    // Just a bag in the state NotOpen goes on to openActivityRedBag; one in another state is sent
    // as a request.
    if (bag->state != RedBagState::NotOpen) return redBags.reqOpenRedBag(id);
    redBags.openActivityRedBag(id);
}

void showRedBag(Widget& cell, const Ref<ChatVo>& message) {
    PropHead::createHead(cell.find("wt_head"), message->getHeadIcon(),
                         {.frameId = message->getHeadBg(), .sex = message->getSex(), .scale = kHeadScale});
    const int id = message->getParamNumber(ChatParamType::redbagId);
    const auto used = usedBag(ActivityWishController::get().getModel().getRedBagInfo(id));
    const Ref<Widget> bag = cell.find("wt_bag");
    bag->setAlpha(used ? kUsedBagAlpha : 1);
    bag->find("img_icon")->setPicture(used ? used->picture : "red_bag_icon.png");
    const auto state = cell.find<Label>("lab_state");
    state->setVisible(used.has_value());
    if (used) state->setText(lang(used->state));
    if (used) state->setTextColor(used->color);

    // The kind, by redbagTid, gives the title and description, while redbagId above names the
    // single bag whose state is shown.
    const auto kind = ConfigManager::getActivityRedBagCfg(message->getParamNumber(ChatParamType::redbagTid));
    const std::string sender = escapeRichText(message->getParam(ChatParamType::redBagSendName));
    cell.find<Label>("lab_title")->setText(kind ? lang(kind->name) : "");
    const auto description = cell.find<RichLabel>("rlab_desc");
    if (!sender.empty()) description->setFontSize(22);
    // Without a row the description is empty. A sender's name, escaped above because this label
    // takes markup, fills the place in the text; without a name the text is used as it is.
    description->setText(!kind ? "" : sender.empty() ? lang(kind->des) : lang(kind->des, sender));
    bag->setClickHandler(detached([id] { openRedBag(id); }));
}

void showInvitation(Widget& cell, const Ref<ChatVo>& message) {
    showSender(cell, message);
    const int level = message->getParamNumber(ChatParamType::TeamLvLimit);
    const std::string power = message->getParam(ChatParamType::TeamPowerLimit);
    // The limit stays text for display and is parsed just to test for zero. A missing limit, "0"
    // or a text that is no number shows as no limit.
    const bool hasPowerLimit = parseInteger(power).value_or(0) != 0;
    cell.find<RichLabel>("rlab_name")->setText(senderLine(*message));
    cell.find<Label>("lab_power")->setText(lang(kLeaderPower, message->getParam(ChatParamType::TeamLeaderPower)));
    cell.find<Label>("lab_needPower")->setText(lang(kTeamPower, hasPowerLimit ? power : lang(kNoLimit)));
    cell.find<Label>("lab_needLevel")->setText(lang(kTeamLevel, level ? lang(kLevel, level) : lang(kNoLimit)));
    if (message->isSelf()) return;
    // The handler copies the team's id and so does not depend on the message. An own invitation
    // never gets this far and cannot be tapped to join.
    cell.find("wt_box")->setClickHandler(detached([team = message->getParam(ChatParamType::TeamId)] {
        TeamArenaController::get().reqJoinTeam(ArenaTeamId{team});
    }));
}

}  // namespace

// Notices and red bags are tested before the sender matters, so they have one template for all;
// the others have one for each side.
std::string_view ChatCells::getTemplateName(const ChatVo& message) {
    if (message.isSystemInfo()) return "wt_notice";
    if (message.isRedBag()) return "wt_redBag";
    if (message.isTeamRadio()) return message.isSelf() ? "wt_ownTeam" : "wt_team";
    return message.isSelf() ? "wt_own" : "wt_other";
}

void ChatCells::show(Widget& cell, const Ref<ChatVo>& message) {
    if (message->isSystemInfo()) return showNotice(cell, message);
    if (message->isRedBag()) return showRedBag(cell, message);
    if (message->isTeamRadio()) return showInvitation(cell, message);
    showPlayerMessage(cell, message);
}
