/*
 * Collects a frame's geometry as quads in pixels, counted from the bottom-left corner, and groups
 * them into commands in drawing order. Shapes come in through `addRect`, or through `addCorners`
 * when turned or skewed; both leave out quads that miss the current clip or have no opacity, and
 * pass the rest to `append`. The clip is state shared by these calls, so each `pushClip` needs its
 * `popClip`, and each `beginStencil` its `beginMasked` and then `endMasked`. `dropCovered` works
 * on the finished list and cuts off the front that a later quad hides.
 */
#include "platform/engine/DrawList.h"

namespace {

using Box = DrawList::Box;
using TexCoords = DrawList::TexCoords;

/// Pixels from the origin beyond which a rasteriser cannot be trusted.
constexpr double kReach = 8192;

TexCoords coordsOf(const Texture& texture, const Rect& part) {
    const Size size = texture.getSize();
    const auto fraction = [](double value, double whole) { return float(clampFinite(value / whole, 0, 1)); };
    return {fraction(part.x, size.width), fraction(part.y, size.height), fraction(part.right(), size.width),
            fraction(part.top(), size.height)};
}

// Boxes that do not meet give a left beyond the right or a bottom beyond the top, which users of
// the result must allow for.
Box intersect(const Box& a, const Box& b) {
    return {std::max(a.left, b.left), std::max(a.bottom, b.bottom), std::min(a.right, b.right), std::min(a.top, b.top)};
}

/// Cuts a stretch of pixels, and the texture coordinates along it, to what is within reach.
void shorten(double& from, double& to, float& coordFrom, float& coordTo) {
    const double newFrom = clampFinite(from, -kReach, kReach), newTo = clampFinite(to, -kReach, kReach);
    // The coordinates are cut in proportion, so the picture is cropped and not squeezed: 0 to
    // 16384 pixels with coordinates 0 to 1 becomes 0 to 8192 with 0 to 0.5. `from` and `to` must
    // differ, which `addRect` checks beforehand.
    const double first = coordFrom, perPixel = (coordTo - first) / (to - from);
    coordFrom = float(clampFinite(first + (newFrom - from) * perPixel, 0, 1));
    coordTo = float(clampFinite(first + (newTo - from) * perPixel, 0, 1));
    from = newFrom;
    to = newTo;
}

/// The four cuts across one side of a nine-slice.
std::array<double, 4> cuts(double start, double length, double first, double last) {
    first = clampFinite(first, 0, kReach);
    last = clampFinite(last, 0, kReach);
    // Insets that do not fit shrink together: 20 and 40 on a length of 30 are halved, giving cuts
    // at 0, 10, 10 and 30, with an empty middle.
    const double shrink = first + last > length ? length / (first + last) : 1;
    return {start, start + first * shrink, start + length - last * shrink, start + length};
}

}  // namespace

void DrawList::reset(Size pixels, bool rasterises) {
    _quads.clear();
    _commands.clear();
    _outerClips.clear();
    _stencilStarts.clear();
    _frame = {0, 0, float(clampFinite(pixels.width, 0, kReach)), float(clampFinite(pixels.height, 0, kReach))};
    _clip = _frame;
    _rasterises = rasterises;
}

void DrawList::append(const Paint& paint, Texture* texture, const Quad& quad) {
    Command* last = _commands.empty() ? nullptr : &_commands.back();
    // A quad joins the last command alone, not an earlier one that would match, because that would
    // change what is drawn over what. A stencil or mask command in between also ends the run.
    if (!last || last->texture != texture || last->kind != Command::Kind::Quads || last->effect != paint.effect ||
        last->blend != paint.blend || last->clip != _clip) {
        last = &_commands.emplace_back(
            Command{Command::Kind::Quads, paint.effect, paint.blend, false, texture, _clip, _quads.size(), 0});
    }
    ++last->quadCount;
    _quads.push_back(quad);
}

void DrawList::addRect(const Paint& paint, Texture* texture, const Rect& rect, const TexCoords& coords) {
    const Transform& t = paint.transform;
    // With b and c at 0 the rectangle stays upright, and two opposite corners describe it.
    if (t.b != 0 || t.c != 0) {
        const double right = rect.right(), top = rect.top();
        return addCorners(paint, texture, {rect.origin(), {right, rect.y}, {right, top}, {rect.x, top}}, coords);
    }
    double x0 = t.a * rect.x + t.tx, x1 = t.a * rect.right() + t.tx;
    double y0 = t.d * rect.y + t.ty, y1 = t.d * rect.top() + t.ty;
    const double extent = std::abs(x0) + std::abs(x1) + std::abs(y0) + std::abs(y1);
    // A negative scale swaps the ends, hence the minimum and maximum. Merely touching the clip's
    // edge does not count as visible.
    if (std::max(x0, x1) <= _clip.left || std::min(x0, x1) >= _clip.right || std::max(y0, y1) <= _clip.bottom ||
        std::min(y0, y1) >= _clip.top || x0 == x1 || y0 == y1 || paint.color.a == 0)
        return;
    TexCoords uv = coords;
    // When the sum is below the reach, so is each coordinate, and one comparison is enough. It is
    // negated so that NaN, which fails every comparison, also comes in here and is dropped.
    if (!(extent < kReach)) [[unlikely]] {
        if (!std::isfinite(extent)) return;
        shorten(x0, x1, uv.left, uv.right);
        shorten(y0, y1, uv.bottom, uv.top);
    }
    const float left = float(x0), right = float(x1), bottom = float(y0), top = float(y1);
    append(paint, texture, {{{{left, bottom}, {right, bottom}, {right, top}, {left, top}}}, uv, paint.color});
}

void DrawList::addCorners(const Paint& paint, Texture* texture, const std::array<Vec2, 4>& corners,
                          const TexCoords& uv) {
    Quad quad{.uv = uv, .color = paint.color};
    Box box{kReach, kReach, -kReach, -kReach};
    for (std::size_t i = 0; i < corners.size(); ++i) {
        const Vec2 point = paint.transform.apply(corners[i]);
        // A quad with a corner out of reach, or at NaN, is dropped whole rather than cut, as
        // cutting a turned quad could leave more than four corners.
        if (!(std::abs(point.x) <= kReach && std::abs(point.y) <= kReach)) return;
        const auto [x, y] = quad.corners[i] = {float(point.x), float(point.y)};
        box = {std::min(box.left, x), std::min(box.bottom, y), std::max(box.right, x), std::max(box.top, y)};
    }
    if (paint.color.a != 0 && !intersect(box, _clip).empty()) append(paint, texture, quad);
}

void DrawList::fillRect(const Paint& paint, const Rect& rect) {
    addRect(paint, nullptr, rect, {});
}

void DrawList::fillQuad(const Paint& paint, const std::array<Vec2, 4>& corners) {
    addCorners(paint, nullptr, corners, {});
}

void DrawList::drawImage(const Paint& paint, const SpriteFrame& frame, const Rect& rect) {
    if (frame) addRect(paint, frame.texture.get(), rect, coordsOf(*frame.texture, frame.rect));
}

void DrawList::drawNineSlice(const Paint& paint, const SpriteFrame& frame, const Rect& rect, const Insets& insets) {
    // At the frame's own size no slice would be stretched, so a single quad gives the same
    // picture.
    if (!frame || insets.isZero() || rect.size() == frame.size()) return drawImage(paint, frame, rect);
    if (!isVisible(paint, rect)) return;
    const auto xs = cuts(rect.x, rect.width, insets.left, insets.right);
    const auto ys = cuts(rect.y, rect.height, insets.bottom, insets.top);
    auto us = cuts(frame.rect.x, frame.rect.width, insets.left, insets.right);
    // The top inset comes first because a picture's rows count downwards while `ys` goes up. Row
    // 0, the lowest on screen, therefore takes its coordinates from `vs[2]` to `vs[3]`.
    auto vs = cuts(frame.rect.y, frame.rect.height, insets.top, insets.bottom);
    const Size size = frame.texture->getSize();
    for (double& u : us) u = clampFinite(u / size.width, 0, 1);
    for (double& v : vs) v = clampFinite(v / size.height, 0, 1);
    for (std::size_t row = 0; row < 3; ++row)
        for (std::size_t column = 0; column < 3; ++column)
            addRect(paint, frame.texture.get(),
                    {xs[column], ys[row], xs[column + 1] - xs[column], ys[row + 1] - ys[row]},
                    {float(us[column]), float(vs[2 - row]), float(us[column + 1]), float(vs[3 - row])});
}

bool DrawList::isVisible(const Paint& paint, const Rect& rect) const {
    // Tests the upright box around the shape, so a turned rectangle just outside the clip may
    // still pass.
    const Rect box = paint.transform.bounds(rect);
    return box.right() > _clip.left && box.x < _clip.right && box.top() > _clip.bottom && box.y < _clip.top;
}

Rect DrawList::getVisiblePart(const Paint& paint) const {
    // Takes the clip back into the paint's own coordinates. An empty clip can have its edges
    // crossed, so the sides are held at 0 or more.
    return paint.transform.inverse().bounds(
        {_clip.left, _clip.bottom, std::max(0.f, _clip.right - _clip.left), std::max(0.f, _clip.top - _clip.bottom)});
}

void DrawList::pushClip(const Paint& paint, const Rect& rect) {
    const Rect box = paint.transform.bounds(rect);
    // Clips lie on whole pixels: 10.4 becomes 10 and 10.6 becomes 11. A turned rectangle clips to
    // the upright box around it.
    const auto pixel = [](double value) { return float(std::lround(clampFinite(value, 0, kReach))); };
    _outerClips.push_back(_clip);
    _clip = intersect(_clip, {pixel(box.x), pixel(box.y), pixel(box.right()), pixel(box.top())});
}

void DrawList::popClip() {
    if (_outerClips.empty()) return;
    _clip = _outerClips.back();
    _outerClips.pop_back();
}

void DrawList::beginStencil() {
    // Marks where the stencil's quads begin, for `beginMasked` to measure them. A stack, so that
    // stencils can nest.
    _stencilStarts.push_back(_quads.size());
    _commands.push_back({.kind = Command::Kind::BeginStencil});
}

void DrawList::beginMasked(bool inverted) {
    // Starts inside out, so the first corner sets it. A stencil without quads leaves it that way,
    // and the mask then has an empty box.
    Box box{kReach, kReach, 0, 0};
    for (const Quad& quad : quads().subspan(_stencilStarts.back()))
        for (const auto [x, y] : quad.corners)
            box = {std::min(box.left, x), std::min(box.bottom, y), std::max(box.right, x), std::max(box.top, y)};
    box = intersect(_clip, {std::floor(box.left), std::floor(box.bottom), std::ceil(box.right), std::ceil(box.top)});
    _stencilStarts.pop_back();
    _commands.push_back({.kind = Command::Kind::BeginMasked, .inverted = inverted, .clip = box});
    // Saved even when inverted, because `endMasked` pops one clip in either case. Inverted content
    // shows outside the stencil's box, so the clip must not shrink to it.
    _outerClips.push_back(_clip);
    if (!inverted) _clip = box;
}

void DrawList::endMasked() {
    popClip();
    _commands.push_back({.kind = Command::Kind::EndMasked});
}

bool DrawList::coversFrame(const Quad& quad) const {
    // Of a pixel. A sum of positions may miss the edge by a little, and the middle of the pixel decides.
    constexpr float kTolerance = 0.01F;
    const auto [left, bottom] = quad.corners[0];
    const auto [right, top] = quad.corners[2];
    // The corners run from bottom left to bottom right, top right and top left. Comparing the
    // second and fourth with the other two rules out turned quads, and a mirrored one fails the
    // edge tests.
    return quad.color.a == 255 && left <= _frame.left + kTolerance && bottom <= _frame.bottom + kTolerance &&
           right >= _frame.right - kTolerance && top >= _frame.top - kTolerance && quad.corners[1].x == right &&
           quad.corners[1].y == bottom && quad.corners[3].x == left && quad.corners[3].y == top;
}

void DrawList::dropCovered(const std::function<bool(const Command&)>& hides) {
    std::size_t firstCommand = 0, firstQuad = 0;
    int masks = 0;
    for (std::size_t i = 0; i < _commands.size(); ++i) {
        const Command& command = _commands[i];
        masks += (command.kind == Command::Kind::BeginStencil) - (command.kind == Command::Kind::EndMasked);
        // Quads of a stencil or under a mask may leave pixels open, additive ones let the
        // background through, and a smaller clip cuts them short, so none of these can hide the
        // frame.
        if (masks > 0 || command.blend == BlendMode::Additive || command.clip != _frame) continue;
        for (std::size_t last = command.firstQuad + command.quadCount; last-- > command.firstQuad;) {
            if (!coversFrame(_quads[last])) continue;
            // Later commands overwrite the find, so the last cover wins and the most is dropped.
            if (hides(command)) firstCommand = i, firstQuad = last;
            break;
        }
    }
    // Either there is no cover, or it is the first quad already and nothing lies beneath it.
    if (firstQuad == 0) return;
    // The cover lies outside every mask, so a stencil and its mask are cut away together or not at
    // all.
    _commands.erase(_commands.begin(), _commands.begin() + std::ptrdiff_t(firstCommand));
    _quads.erase(_quads.begin(), _quads.begin() + std::ptrdiff_t(firstQuad));
    Command& cover = _commands.front();
    // If the command began at quad 10 with 5 quads and the cover is quad 12, 3 remain. The loop
    // then lowers each start by 12, which puts the cover at 0.
    cover.quadCount -= firstQuad - cover.firstQuad;
    cover.firstQuad = firstQuad;
    for (Command& command : _commands)
        if (command.kind == Command::Kind::Quads) command.firstQuad -= firstQuad;
}
