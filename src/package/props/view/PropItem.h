#pragma once

#include "package/common/GameTypes.h"
#include "package/props/view/PropCell.h"

struct PropItemOptions {
    /// Whether it answers taps. Turn it off where the row around it does.
    bool isShowTips = true;
    /// A count of 1 never shows.
    bool isShowNum = true;
    /// Below the square, in colours that suit a dark ground.
    bool isShowName = false;
    /// Runs on a tap in place of the item's tip.
    Callback<> onTap;
    /// Left out, 1: a square of `ITEM_SIZE`.
    double scale = 1;
    /// Scales it to the placeholder's width instead.
    bool fit = false;
    CellPlace place;
};

/// The square by which every screen shows an item.
///
///     PropItem::createItem(row.find("wt_icon"), award, {.fit = true});
///     PropItem::createItem(_costIcon, item, {.isShowNum = false}).setItemCount("3/5");
class PropItem : public PropCell {
public:
    /// Empty without an item.
    static PropItem createItem(const Ref<Widget>& parent, const Ref<ItemVo>& item, const PropItemOptions& options = {});
    /// Empty for a template without a row, which is logged.
    static PropItem createItem(const Ref<Widget>& parent, const ItemCount& item, const PropItemOptions& options = {});

    /// What a tap does by default: opens the tip that suits the kind of item.
    static void openTips(const Ref<ItemVo>& item);
    /// 99,999, and from there on in units.
    static std::string formatCount(Amount count);

    // Texts in place of the count, until the next build. Left out, the text is the item's count.
    /// On a dark backing; an empty text hides the count.
    void setItemCount(std::string_view text);
    void setColorItemCount(Color color, std::optional<std::string> text = {});
    void removeItemCountBg();

    void removeItemColorBg();
    void setBgVisible(bool visible);
    void setViceLvVisible(bool visible);
    /// Adds the level of a war flag or a magic stone.
    void updateBagLvShow();
    /// A strip with the time left; none for 0 or less. It does not count down by itself.
    void setItemExpiredTime(std::int64_t seconds);

    void setNamePositionOffset(Vec2 offset);
    /// Without the shadow the name suits a light ground.
    void setNameEffect(bool hasShadow, std::optional<Color> color = {});

    Ref<Picturebox> getIcon() const;
    /// Null unless the cell has shown a skin.
    Ref<Picturebox> getDressIcon() const;

private:
    PropItem(const Ref<Widget>& parent, Ref<ItemVo> item, CellPlace place, double scale);

    void createItemCount(bool isShowNum);
    void createName(bool isShowName);
    void createItemStarIcon();
    void createItemStep();
    void createMarks();
    void createLevels();
    void bindEvent(const PropItemOptions& options);

    bool hasStarPlate() const;
    /// Whether the count stands higher, clear of the stars.
    bool isCountRaised() const;
    Ref<BitmapLabel> showCount(std::string_view text, std::string_view glyphs, Color color, Vec2 corner);
    void showBackedCount(std::string_view text, Color color, double y, double backingY);

    Ref<ItemVo> _itemVo;
    double _scale;
};
