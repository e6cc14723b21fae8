#pragma once

#include "core/mvc/BaseView.h"
#include "package/activity/wish/ActivityWishScreens.h"

/// What others have found in their red packets, or who has had a lucky number.
class CarnivalRedPacketRecordView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/carnival_red_packet_record.ui";
    using BaseView::BaseView;
    void active(const CarnivalRecordArgs& args);
};
