#pragma once

#include "platform/qx/Widget.h"

namespace qx {

enum class PictureFit { Stretch, Contain, Cover };

/// Shows a picture. One that was never given a size takes that of each picture it is given.
class Picturebox : public Widget {
    WIDGET_KIND(Picturebox)

public:
    void setFit(PictureFit fit);

protected:
    void copyFrom(const Widget& source) override;
    Size measureContent(FixedSize fixed) override;
    Size pictureSizeIn(Size box) const override;
    void onPictureChanged() override;
    bool stretches() const override { return false; }

private:
    PictureFit _fit = PictureFit::Stretch;
};

}  // namespace qx
