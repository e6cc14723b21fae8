#pragma once

#include "core/mvc/BaseView.h"
#include "platform/qx/EditBox.h"

struct GMCommand;

/// Lists the commands by module. Choosing one puts its example into the input.
class GMView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/gm.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void showCommands(std::vector<GMCommand> commands);

    Ref<EditBox> _input = find<EditBox>("inputTxt");
};
