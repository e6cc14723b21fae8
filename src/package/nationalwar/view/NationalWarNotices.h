#pragma once

#include "core/mvc/BaseView.h"
#include "package/nationalwar/NationalWarScreens.h"

/// What the season is about. It opens with the first look at the map of each war.
class NationalWarStartView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/national_war_start.ui";
    using BaseView::BaseView;
    void active();
};

/// A note of the server's above the map. It fades by itself, and then asks for the next.
class NationalWarNoteView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/national_war_note.ui";
    using BaseView::BaseView;
    void active(const std::string& note);
};
