#pragma once

#include "core/mvc/BaseView.h"

/// A full-screen page over a picture that covers the display. A screen's layout includes
/// "ui/fullScreenBgViewMaster.ui" around its content, which then lies between the money bar and the bottom bar.
class FullScreenBgViewMarter : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/fullScreenBgViewMaster.ui";
    using BaseView::BaseView;

    void setPanelBg(std::string_view picture) { _panelBg->setPicture(picture); }

protected:
    /// Read at every opening, before `active`.
    virtual std::string getPanelBg() const;

    void setUpFrame() override;
    void activeFrame() override { setPanelBg(getPanelBg()); }

private:
    Ref<Widget> _panelBg = find("full_imgBg");
};

/// The same over "ui/FullScreenBgViewMaster.ui", whose content has the whole display: for screens that hide the bars.
class FullScreenBgViewMarterOther : public FullScreenBgViewMarter {
public:
    static constexpr auto UI_FILENAME = "ui/FullScreenBgViewMaster.ui";
    using FullScreenBgViewMarter::FullScreenBgViewMarter;
};
