#pragma once

#include "platform/qx/Picturebox.h"

namespace qx {

/// Shows one of several pictures; none in a state that has no picture.
class StatePicture : public Picturebox {
    WIDGET_KIND(StatePicture)

public:
    void setPictures(std::vector<std::string> pictures);
    void setState(int state);
    int getState() const { return _state; }

protected:
    void copyFrom(const Widget& source) override;

private:
    std::vector<std::string> _pictures;
    int _state = 0;
};

}  // namespace qx
