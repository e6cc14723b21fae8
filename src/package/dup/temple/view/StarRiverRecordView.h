#pragma once

#include "core/mvc/BaseView.h"

struct StarRiverRecordArgs;

/// The past challenges of one temple boss.
class StarRiverRecordView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/starRiverRecord.ui";
    using BaseView::BaseView;
    void active(const StarRiverRecordArgs& args);
};
