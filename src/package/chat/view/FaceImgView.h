#pragma once

#include "core/mvc/BaseView.h"
#include "package/chat/ChatScreens.h"
#include "package/common/TabStrip.h"
#include "package/props/model/vo/ItemVo.h"
#include "platform/qx/List.h"

/// What can go into a message: emoticons, and things from the bag. It stays open for further choices.
class FaceImgView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/faceImgView.ui";
    using BaseView::BaseView;
    void active(const FaceImgArgs& args);

private:
    void showFaces();
    void showItems(ChatDefine::FaceType kind, const ItemVos& items);

    Ref<TabStrip> _tabs = TabStrip::create(find<List>("pgv_tabs"));
    Ref<List> _faces = find<List>("pgv_faces"), _items = find<List>("pgv_items");
};
