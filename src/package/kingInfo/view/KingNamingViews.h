#pragma once

#include "core/mvc/BaseView.h"
#include "package/kingInfo/KingInfoScreens.h"

/// Where a new player chooses a name and a sex, during the tutorial. Only the server's consent closes it.
class KingSetNameView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/setName.ui";
    using BaseView::BaseView;
    void active();
    /// The tutorial then looks for its next guide.
    void hideUI() override;

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void chooseSex(int sex);
    void save();
    void onResult(int result);

    int _sex = 0;
};

/// Changes the player's name, at the price that the server quotes.
class KingRenameView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/change_name.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void showPrice();
};
