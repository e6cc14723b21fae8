#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "base/Callback.h"
#include "base/Geometry.h"
#include "base/Ids.h"
#include "platform/engine/Scheduler.h"
#include "platform/qx/Fwd.h"

class Node;

/// Where a badge goes when it is first made; later calls only show or hide it.
struct BadgeOptions {
    /// From the widget's top-right corner, in screen units: multiply design units by `UIScale`.
    Vec2 offset;
    double scale = 1;
    /// Outside the widget's left edge instead.
    bool atLeft = false;
};

struct StarBarOptions {
    std::optional<double> centerX;
    /// Added to each star's width when centring.
    double extraSpacing = 0;
    double scale = 1;
};

/// What `playNodePSOAction` changes. A start value counts only beside its target.
struct MoveScaleFade {
    std::optional<Vec2> toPosition;
    std::optional<double> toScale, toAlpha;
    std::optional<Vec2> fromPosition;
    std::optional<double> fromScale, fromAlpha;
    Callback<> onComplete;
};

/// The small widget operations that every screen shares: badges, the star bar, stock animations and number texts. It
/// has no state, so `UIUtil::runFloat(...)` serves as well as `Game().UIUtil.runFloat(...)`. Whatever takes a `Ref`
/// does nothing when that is null.
class UIUtil {
public:
    static void setRedDocVisible(const Ref<Widget>& widget, bool visible, const BadgeOptions& options = {});
    /// Hidden for 0 or less, and "99+" above 99.
    static void setNumRedDocVisible(const Ref<Widget>& widget, Amount count, Vec2 offset = {});
    /// `picture` is a name without ".png".
    static void setCustomTagVisible(const Ref<Widget>& widget, bool visible, std::string_view picture,
                                    Vec2 offset = {});

    /// Up to five stars in the first colour, 6 to 9 in the second, and from 10 one large star with a number.
    static void setHeroSpdStar(const Ref<StarBar>& bar, int stars, std::optional<double> centerX = {});
    /// The same, but the centring allows for the bar's scale.
    static void setHeroSpdStar2(const Ref<StarBar>& bar, int stars, const StarBarOptions& options = {});

    // These three stop the widget's other actions.
    static void playBubbleAction(const Ref<Node>& widget, double scale = 1.2, double time = 0.1);
    static void playBreathScaleAction(const Ref<Node>& widget, double baseScale = 1, double factor = 1.01);
    static void statrItemShakeAction(const Ref<Node>& widget, bool on = true, bool loop = true);

    static void playNodePSOAction(const Ref<Node>& node, double duration, const MoveScaleFade& change);
    static void runFloat(const Ref<Node>& widget, double period = 2, double amplitude = 10);
    /// Ends with the widget; to end it early, unschedule the result.
    static Scheduler::Handle tweenSpriteHeight(const Ref<Widget>& widget, double height, double duration,
                                               Callback<> onComplete = {},
                                               Callback<void(double progress)> onProgress = {});
    /// Turns the node to the heading, clockwise from up, plus the offset; gives the heading.
    static double point2PointNode(Node& node, Vec2 from, Vec2 to, double angleOffset = 0);

    /// Centres the pair, given an icon anchored at its right edge and a label at its left.
    static void wrapIconLblCenter(Widget& icon, Label& label, double centerX, double gap = 0);
    static void itemNameToMinFontSize(Label& label, std::string_view name);
    static void bagItemNameToMinFontSize(Label& label, std::string_view name);
    static void setAvatar(Picturebox& picture, int id);
    static void setItems(Picturebox& picture, int id) { setAvatar(picture, id); }

    static std::string getCenterText(std::string_view text) { return setRichTextCenter(text); }
    static std::string setRichTextCenter(std::string_view text);
    static std::string setRichTextLeft(std::string_view text);
    static std::string setRichTextRight(std::string_view text);

    /// Above 10000 in ten-thousands, cut to one decimal up to a million and to none beyond: 1.2万.
    static std::string toChangeNumber(Amount number);
    /// Above 10000 in ten-thousands, rounded to one decimal.
    static std::string toChangeNumberFloat(Amount number);
    /// One comma at most: 1234,567.
    static std::string splitNumByKilo(Amount number);
    /// Groups of bytes, counted from the end.
    static std::string wrapStrByLen(std::string_view text, int length, std::string_view separator = ",");
    /// 零 to 四十; empty outside 0 to 40.
    static std::string chineseToNumber(int number);
    /// 壹 to 拾; empty outside 1 to 10.
    static std::string chineseToNumber2(int number);
};
