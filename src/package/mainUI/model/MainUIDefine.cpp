/*
 * Holds the fixed tables behind the main UI: the buttons of the bottom area, and the kinds of help
 * tip with their text and tap action. The button tables are handed out whole as spans, while a
 * help tip is looked up by its id through findHelpTypeData.
 */
#include "package/mainUI/model/MainUIDefine.h"

#include "base/Log.h"
#include "base/Ranges.h"
#include "core/config/Wording.h"
#include "package/beauty/BeautyController.h"
#include "package/chat/ChatController.h"
#include "package/chat/model/ChatDefine.h"
#include "package/dup/endless/DupEndlessController.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/guild/GuildController.h"
#include "package/guild/war/GuildWarController.h"
#include "package/link/LinkDefine.h"
#include "package/nktrials/NKTrialsController.h"
#include "package/tips/TipsController.h"

namespace MainUIDefine {

namespace {

constexpr auto kTestTip = "测试";

// The middle number is the icon, not a position, so it need not ascend. The function id decides in
// MainUIModel whether the button is listed.
constexpr BottomButton kLeftButtons[] = {{Func_ID_Rank, 5, LinkId::Rank},
                                         {Func_ID_Email, 2, LinkId::Mail},
                                         {Func_ID_Friend, 1, LinkId::Friend},
                                         {Func_ID_Video, 4, LinkId::Video}};
constexpr BottomButton kTopButtons[] = {{Func_ID_Task, 3, LinkId::TaskDaily}};

// Rows are found by id and not by place, so the ids may have gaps, as between 7 and 100. The
// lambdas capture nothing, which lets them convert to the plain function pointers that the struct
// holds.
constexpr HelpTypeData Help_Type_Data[] = {
    {Help_Type::GUILD_DUP_CONCENTRATE, TextId{830}, true, [] { GuildController::get().openGuildDupView(); }},
    {Help_Type::GUILD_WAR, TextId{833}, true, [] { GuildWarController::get().openGuildWarView(); }},
    {Help_Type::GUILD_CONTRIBUTE, TextId{831}, true, [] { GuildController::get().openGuildContributeView(); }},
    {Help_Type::GUILD_DUP, TextId{832}, true, [] { GuildController::get().openGuildDupView(); }},
    {Help_Type::ENDLESS_SELECT_BUFF, TextId{12076}, true, [] { DupEndlessController::get().openBuffChoice(); }},
    {Help_Type::Private_Chat, TextId{608317}, true,
     [] { ChatController::get().onOpenChatViewHandler(ChatDefine::channelID::privateChat); }},
    {Help_Type::Beauty, TextId{606276}, false, [] { BeautyController::get().openView(); }},
    {Help_Type::Test, {}, false, [] { TipsController::get().showTips(reworded(kTestTip)); }},
    {Help_Type::NKTRIALS_SELECT_BUFF, TextId{613538}, true, [] { NKTrialsController::get().openBuffChoice(); }},
};

}  // namespace

std::span<const BottomButton> BOTTOM_LEFT_DATA() {
    return kLeftButtons;
}

std::span<const BottomButton> BOTTOM_TOP_DATA() {
    return kTopButtons;
}

std::string HelpTypeData::getName() const {
    return nameId ? lang(nameId) : kTestTip;
}

// The result points into a static table: it stays valid and must not be freed, but callers have to
// check it for null.
const HelpTypeData* findHelpTypeData(int id) {
    const HelpTypeData* data = findBy(Help_Type_Data, &HelpTypeData::id, id);
    if (!data) logError("MainUIDefine.Help_Type_Data has no config:{}", id);
    return data;
}

}  // namespace MainUIDefine
