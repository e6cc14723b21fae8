/*
 * Declares the seal screen, which keeps the counts of its last refresh so that a click is judged
 * by the numbers on show.
 */
#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/QuantityPicker.h"
#include "package/props/view/PropItem.h"

class ArtifactVo;

/// Inlays seals, each of which adds the same attributes.
class ArtifactTraceView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/artifactTrace.ui";
    using BaseView::BaseView;
    void active(int artifactId);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    void refreshView();
    void showAttrs();
    void useSeals();

    int _id = 0;
    int _sealNum = 0, _maxUseNum = 0;
    // Empty until the first refresh, so it must not be dereferenced earlier.
    std::optional<PropItem> _item;
    Ref<QuantityPicker> _count = QuantityPicker::create(find("wt_count"));
};
