#pragma once

#include <deque>

#include "core/mvc/BaseView.h"
#include "package/chat/ChatScreens.h"
#include "platform/qx/Checkbox.h"

/// The pictures that greet a player, one after the other.
class BulletinFeatureView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/bulletinFeature.ui";
    using BaseView::BaseView;
    void active(const BulletinFeatureArgs& args);

private:
    void bindAllEvents() override;
    void doPropClose() override { goOn(); }

    void showNext();
    /// To the next picture, or out.
    void goOn();

    std::deque<int> _ids;
    int _resource = 0;
    /// The picture that was shown when the player asked not to see it again today.
    std::optional<int> _unwanted;
    Ref<Checkbox> _notToday = find<Checkbox>("cb_notToday");
};
