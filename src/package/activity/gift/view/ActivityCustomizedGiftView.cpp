/*
 * Shows packs on a carousel, with the offer of the front one below it. A packet fills `_packs` and
 * the card pictures, then showPack() writes the offer; after that, each card that comes to the
 * front calls showPack() again. Card and pack share one index, so the packs must be at least as
 * many as the cards.
 */
#include "package/activity/gift/view/ActivityCustomizedGiftView.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/gift/ActivityGiftEvents.h"
#include "package/activity/view/OfferRow.h"
#include "package/props/PropsController.h"

namespace {

constexpr TextId kPrice{25449};
constexpr int kFrontOrder = 10;

/// By the goods.
struct PackPicture {
    int payId = 0, picture = 0;
};
constexpr PackPicture kPictures[] = {{292, 4}, {293, 5}, {294, 6}, {295, 3}, {296, 2}, {297, 1}};

// Goods that are not in the table give an empty name.
std::string pictureOf(int payId) {
    const PackPicture* row = findBy(kPictures, &PackPicture::payId, payId);
    return row ? PathUtil::getCustomizedGiftPNG(fmt::format("CustomizedGift_{}", row->picture)) : "";
}

/// Of the front, the right or the left place of a carousel around `middle`.
CardPose getPose(double middle, int place, int way) {
    if (place == 0) return {.position = {middle, 0}, .order = kFrontOrder, .bend = Vec2(150 * way, -150)};
    const double side = place == 1 ? 1 : -1;
    return {.position = {middle + 250 * side, 170}, .scale = {0.6, 0.6}, .opacity = 0.8, .bend = Vec2(300 * side, 0)};
}

}  // namespace

HallLook ActivityCustomizedGiftView::getLook() const {
    return {.background = PathUtil::getPngPath("ActivityCustomizedGiftGB"), .hasBanner = false};
}

void ActivityCustomizedGiftView::bindAllEvents() {
    onClick("btnExit", &ActivityCustomizedGiftView::closeHall);
}

void ActivityCustomizedGiftView::addAllGlobalEventHandler() {
    hear(Event::UpdateYunyingSuperGiftInfo, &ActivityCustomizedGiftView::redraw);
}

void ActivityCustomizedGiftView::setUp() {
    needsData(find("btn_buy"));
    const Ref<Widget> area = find("wt_touch");
    // The middle is measured once, here, and then kept by the callback.
    _carousel = Carousel::create(area, _cards,
                                 {.poseAt = detached([middle = area->getWidth() / 2](int place, int way) {
                                      return getPose(middle, place, way);
                                  }),
                                  .leftArrow = find("btnLeft"),
                                  .rightArrow = find("btnRight"),
                                  .onFront = whileAlive([this] { showPack(); })});
    find("wtItems")->setVisible(false);
}

void ActivityCustomizedGiftView::redraw(const SC_YUNYING_SUPER_GIFT_INFO& packs) {
    // Too few packs leave a card without one, so the packet is dropped, the button disabled and
    // whatever was shown before stays.
    if (packs.dataList.size() < _cards.size()) return setWidgetEnabled(find("btn_buy"), false);
    _packs = packs.dataList;
    for (std::size_t card = 0; card < _cards.size(); ++card)
        _cards[card]->find("imgHero")->setPicture(pictureOf(_packs[card].pay_id));
    // Hidden since setUp(), so that no empty cards are seen before the first usable packet.
    find("wtItems")->setVisible(true);
    showPack();
    _carousel->turnTo(_carousel->getFront());
}

void ActivityCustomizedGiftView::showPack() {
    const ActivityGiftPack& pack = _packs.at(_carousel->getFront());
    showOffer(*getRoot(), {.contents = PropsController::createServerItemVos(pack.list),
                           .price = lang(kPrice, pack.price),
                           .bought = pack.bought_count,
                           .allowed = pack.limit_count,
                           .payId = pack.pay_id});
}
