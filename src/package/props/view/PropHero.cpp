#include "package/props/view/PropHero.h"

#include "base/Ranges.h"
#include "core/utils/PathUtil.h"
#include "package/battle/BattleController.h"
#include "package/common/CostLine.h"
#include "package/common/KnownRows.h"
#include "package/fashion/FashionController.h"
#include "package/friend/FriendController.h"
#include "package/hero/HeroBonusTables.h"
#include "package/hero/HeroController.h"
#include "package/hero/HeroTables.h"
#include "package/hero/bag/HeroBagController.h"
#include "package/hero/bag/model/HeroBagModel.h"
#include "package/hero/model/HeroModel.h"
#include "platform/qx/Label.h"
#include "platform/qx/Picturebox.h"

namespace {

constexpr double W = PropHero::kSize.width, H = PropHero::kSize.height;
constexpr Vec2 kMiddle = PropHero::kSize.center();

constexpr CellPart kGround{"imgIcon", kMiddle, 200, CellPart::kCenter, PropHero::kSize};
constexpr CellPart kHead{"img_headBorder", kMiddle, 300};
constexpr CellPart kLevel{"lab_lv", {105, 100}, 301, {1, 0.5}};
constexpr CellPart kCamp{"img_camp", {5, H - 5}, 400, CellPart::kTopLeft};
// The position is left empty, as it depends on the width of the loaded picture; see
// createAlternate.
constexpr CellPart kAlternate{"img_alternate", {}, 900};

constexpr CellPart kStars{"starContent", {W / 2, 0}, 400, CellPart::kBottom, Size{119, 20}};
constexpr CellPart kStarNumber{"lab_count", {}, 500};
constexpr CellPart kStarOutline{"img_outline", {W / 2, 0}, 0, CellPart::kBottom};

/// From here on a hero has one great star with a number, an outline and a glow.
constexpr int kGreatStar = 10;
constexpr int kPlainStars = 5;

constexpr int kAnyHeroIcon = 29997;

// An explicit twoImage decides alone; otherwise the hero must be in the player's list of figures
// in use. If the second image is wanted but has no figure row, the fashion icon serves as the
// fallback.
int headOf(const HeroCfg& hero, const PropHeroOptions& options) {
    const bool wantsSecond =
        options.twoImage ? *options.twoImage == 1
                         : contains(HeroBagController::get().getModel().getFigures().getUsingHeroTidList(), hero.id);
    if (wantsSecond)
        if (const auto figure = ConfigManager::getHeroFigureCfg(hero.id)) return figure->hero_head_res;
    return FashionController::get().getFashionHeroIcon(hero.id, options.fashionId);
}

}  // namespace

PropHeroOptions PropHeroOptions::of(const HeroVo& hero) {
    return {.star = hero.getStar(),
            .lv = hero.getLevel(),
            .fashionId = hero.getFashionId(),
            .twoImage = hero.getTwoImage()};
}

PropHero::PropHero(const Ref<Widget>& parent, const PropHeroOptions& options)
    : PropCell(parent, "hero", kSize, options.place, parent->getWidth() / W),
      _scale(parent->getWidth() / W),
      _campScale(options.campScale),
      _star(options.star) {}

PropHero PropHero::createHead(const Ref<Widget>& parent, int tid, const PropHeroOptions& options) {
    PropHero cell(parent, options);
    // Comes before the config row is dereferenced below. The caller still gets a usable handle,
    // but its root is hidden.
    if (!isKnownHero(tid)) {
        clear(parent);
        return cell;
    }
    const auto hero = ConfigManager::getHeroConfig(tid);
    cell.createCard(PathUtil::getHeroIcon(headOf(*hero, options)), hero->camp_type);
    cell.showCaption(kLevel, options.lv > 0 ? std::to_string(options.lv) : "", 24);
    cell.createAlternate(options.isAlternate);
    // Below the great star the call removes any glow from an earlier hero and returns null.
    if (const auto glow = cell.showEffect("E51120_QM", options.star >= kGreatStar)) glow->setAlpha(0.5);
    cell.bindEvent(options);
    return cell;
}

PropHero PropHero::createAny(const Ref<Widget>& parent, int star, CAMP camp) {
    return createStandIn(parent, star, camp, PathUtil::getHeroIcon(kAnyHeroIcon));
}

// Falls back to the general picture when the table has no item for this camp and star.
PropHero PropHero::createAnyOfCamp(const Ref<Widget>& parent, int star, CAMP camp) {
    const std::optional<int> item = HeroTableRules::getAnyHeroItem(static_cast<int>(camp), star);
    return item ? createStandIn(parent, star, camp, itemIconPath(*item)) : createAny(parent, star, camp);
}

PropHero PropHero::createStandIn(const Ref<Widget>& parent, int star, CAMP camp, std::string_view picture) {
    PropHero cell(parent, {.star = star});
    cell.createCard(picture, camp);
    cell.showCaption(kLevel, "");
    cell.createAlternate(false);
    cell.showEffect("E51120_QM", false);
    return cell;
}

void PropHero::createCard(std::string_view picture, CAMP camp) {
    showMark(kGround, PathUtil::getHeroQualityIcon(std::max(_star, 0)));
    showMark(kHead, picture);
    showMark(kCamp, HeroDefine::CAMP_FLAG_PIC(camp));
    // The flag is missing if its path was empty and none was made before. In a placeholder 60
    // wide, with campScale 1, it gets 0.43 * 1 * 0.5 = 0.215.
    if (const auto flag = root().getChild(kCamp.name)) flag->setScale(kCampScale * _campScale * _scale);
    createStar();
}

PropHero PropHero::createHead(const Ref<Widget>& parent, const HeroVo& hero, const HeroCellLink& link) {
    PropHeroOptions options = PropHeroOptions::of(hero);
    options.link = link;
    return createHead(parent, hero.getTid(), options);
}

// Up to 5 stars show as that many plain ones, 6 to 9 as the excess over 5 in a second picture (7
// gives two), and from 10 on as a single great star.
void PropHero::createStar() {
    if (_star <= 0) return hide(root(), kStars);
    StarRow stars = _star >= kGreatStar   ? StarRow{.count = 1, .picture = "common_90073.png", .scale = 1.2}
                    : _star > kPlainStars ? StarRow{_star - kPlainStars, "common_90075.png", {}, 1.2}
                                          : StarRow{_star, "common_90074.png"};
    // Centres the row by its length, 29 for one star and 16 for each further one. Three stars take
    // 61, so the first stands at (120 - 61) / 2 + 16 = 45.5 and the others at 61.5 and 77.5.
    stars.start = {(W - (29 + 16 * (stars.count - 1))) / 2 + 16, 2};

    Widget& row = *showBox(root(), kStars);
    showStars(row, stars);
    // The outline and number must follow showStars, which hides everything in the row. Star 10 has
    // the outline alone; star 13 adds the number 3.
    if (_star >= kGreatStar) showPicture(row, kStarOutline, "common_40005.png");
    if (_star > kGreatStar)
        showLabel(row, kStarNumber, std::to_string(_star - kGreatStar))->setPosition(stars.start.x, 16 * stars.scale);
}

void PropHero::createAlternate(bool isAlternate) {
    if (!isAlternate) return hide(root(), kAlternate);
    const auto mark = showPicture(root(), kAlternate, "txt_cn_common_90014.png");
    // Needs the picture loaded first, for its width. A mark 40 wide is placed at x = 120 - 32 =
    // 88.
    mark->setPosition(W - 0.8 * mark->getWidth(), H / 2);
}

// The first match wins: the caller's handler, then the battle, then the owner together with the
// hero. If none applies, the cell keeps ignoring touches.
void PropHero::bindEvent(const PropHeroOptions& options) {
    const HeroCellLink& link = options.link;
    if (options.onTap) {
        setTap(options.onTap);
    } else if (link.battleId) {
        setTap(detached([link] { BattleController::get().reqBattleVideoHeroInfo(link.battleId, 1, link.heroId); }));
    } else if (link.kingId && link.heroId) {
        setTap(detached(
            [link] { FriendController::get().reqGetHeroInfo(link.kingId, link.heroId, link.source, link.funType); }));
    }
}

// Does nothing if no level label was ever made. The colour lasts until the label is next shown,
// which turns it white again.
void PropHero::setLvTextColor(Color color) {
    if (const auto level = root().getChild<Label>(kLevel.name)) level->setTextColor(color);
}

// A hero without stars stays without them, even when true is passed, so a row left from an earlier
// hero cannot reappear.
void PropHero::setStarVisible(bool visible) {
    setPartVisible(root(), kStars, visible && _star > 0);
}

// The ground, stars and level keep their colour. Building the cell again undoes the gray on the
// parts that it shows.
void PropHero::setPortraitGray(bool gray) {
    for (const CellPart& part : {kHead, kCamp})
        if (const auto picture = root().getChild(part.name)) picture->setGray(gray);
}

// Null if no portrait was ever made here, as in a new cell for an unknown template.
Ref<Picturebox> PropHero::getIcon() const {
    return root().getChild<Picturebox>(kHead.name);
}
