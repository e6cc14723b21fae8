#pragma once

#include "platform/qx/Checkbox.h"

namespace qx {

/// A check box that a tap only ticks, and that unticks the others of its group: those of its screen with
/// the same group name or, without a name, its siblings.
class RadioButton : public Checkbox {
    WIDGET_KIND(RadioButton)

public:
    void setChecked(bool checked) override;
    void setGroup(std::string_view group) { _group = group; }

protected:
    void copyFrom(const Widget& source) override;
    bool stateAfterTap() const override { return true; }

private:
    std::string _group;
};

}  // namespace qx
