#pragma once

#include <optional>

#include "platform/qx/Fwd.h"
#include "platform/qx/Widget.h"

/// Where the centre of a cell goes in its placeholder when it is first made. Both default to half the placeholder's
/// width, so a cell stands at the foot of a tall placeholder.
struct CellPlace {
    std::optional<double> x, y;
};

/// A named child of a cell, and the place that it gets when it is made.
struct CellPart {
    static constexpr Vec2 kCenter{0.5, 0.5}, kTopLeft{0, 1}, kTopRight{1, 1}, kBottom{0.5, 0}, kBottomRight{1, 0};

    std::string_view name;
    Vec2 position;
    int order = 0;
    Vec2 anchor = kCenter;
    /// Left out, it follows its picture or text.
    std::optional<Size> size;
};

/// What item cells, hero cells, player heads and skill icons share. A cell is the child "contentItem" of a placeholder
/// in a layout. Building there again updates it in place, whatever it showed before. This object is only a handle:
/// dropping it changes nothing on the screen.
class PropCell {
public:
    static constexpr std::string_view kRootName = "contentItem";
    static constexpr int kRootOrder = 9999;

    /// Empties a placeholder, until something is built there again.
    static void clear(const Ref<Widget>& parent);

    void setGrayEnabled(bool gray) { _contentItem->setGray(gray); }
    void setSwallowTouches(bool swallow) { _contentItem->setSwallowTouches(swallow); }
    void setOrder(int order = kRootOrder) { _contentItem->setZOrder(order); }

protected:
    /// Of the camp flag, times the cell's scale.
    static constexpr double kCampScale = 0.43;

    struct StarRow {
        int count = 0;
        std::string_view picture;
        /// The foot of the first star.
        Vec2 start;
        double scale = 1;
    };

    /// Finds or makes the root, and leaves it shown, in colour and deaf to touches. One of another `kind` is emptied.
    PropCell(const Ref<Widget>& parent, std::string_view kind, Size size, CellPlace place, double scale);

    /// Shows a part, making it if need be. A new label is white with a black shadow.
    static Ref<Widget> showBox(Widget& parent, const CellPart& part);
    static Ref<Picturebox> showPicture(Widget& parent, const CellPart& part, std::string_view picture);
    static Ref<Label> showLabel(Widget& parent, const CellPart& part, std::string_view text, double fontSize = 20);
    static void setPartVisible(const Widget& parent, const CellPart& part, bool visible);
    static void hide(const Widget& parent, const CellPart& part) { setPartVisible(parent, part, false); }
    /// Hides all else that the row holds.
    static void showStars(Widget& row, const StarRow& stars);

    Widget& root() const { return *_contentItem; }
    /// A picture of the root; an empty path hides it.
    void showMark(const CellPart& part, std::string_view picture);
    /// A label of the root; an empty text hides it.
    void showCaption(const CellPart& part, std::string_view text, double fontSize = 20);
    /// A looping animation over the whole cell; null while it is off.
    Ref<Widget> showEffect(const std::string& animation, bool on);
    void setTap(Callback<> onTap);

    Ref<Widget> _contentItem;
};
