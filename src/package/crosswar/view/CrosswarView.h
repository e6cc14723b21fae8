#pragma once

#include "package/crosswar/CrosswarScreens.h"
#include "package/viewmaster/FullScreenBgViewMarter.h"
#include "platform/qx/List.h"

/// The menu of the wars and arenas between servers.
class CrosswarView : public FullScreenBgViewMarter {
public:
    static constexpr auto UI_FILENAME = "ui/crosswar.ui";
    using FullScreenBgViewMarter::FullScreenBgViewMarter;
    void active();

private:
    std::string getPanelBg() const override;
    void addAllGlobalEventHandler() override;
    /// The lesson's finger needs the list where it comes to rest.
    void openEffectEnd() override { checkGuide(); }
    void redraw();
    void checkGuide();

    Ref<List> _wars = find<List>("pgv_wars");
};
