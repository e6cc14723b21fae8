#pragma once

#include "package/chat/model/ChatDefine.h"
#include "package/common/ResultPopup.h"

/// A fight over a city has ended, one way or the other. The player can tell others of it, or watch it again.
class NationalWarSuccView : public ResultPopup {
public:
    static constexpr auto UI_FILENAME = "ui/national_war_succ.ui";
    using ResultPopup::ResultPopup;
    void active(const BattleResult& result);

private:
    void bindAllEvents() override;
    void share(ChatDefine::channelID channel);
};
