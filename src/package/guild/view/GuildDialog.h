#pragma once

#include "core/mvc/BaseView.h"
#include "package/guild/GuildEvents.h"

/// A dialog for members: it closes when the player leaves the guild.
class GuildDialog : public BaseView {
public:
    using BaseView::BaseView;

private:
    void addFrameEventHandlers() override {
        addGlobalEventHandler(Event::GuildQuitSuccess, [this] { close(); });
    }
};
