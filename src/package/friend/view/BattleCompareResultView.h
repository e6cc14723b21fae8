#pragma once

#include "package/chat/model/ChatDefine.h"
#include "package/common/ResultPopup.h"

/// The end of a fight against another player's line-up, which changes nothing: it can be shared and seen again.
class BattleCompareResultView : public ResultPopup {
public:
    static constexpr auto UI_FILENAME = "ui/battle_compare_result.ui";
    using ResultPopup::ResultPopup;
    void active(const BattleResult& result);

private:
    void bindAllEvents() override;
    void share(ChatDefine::channelID channel);
};
