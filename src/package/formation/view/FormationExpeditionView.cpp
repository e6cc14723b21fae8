/*
 * Adds hit points and used-up lent heroes to the support editor. The list puts the used-up ones
 * last, each row shows its hero's hit points, and a click has to pass two checks before the base
 * editor handles it.
 */
#include "package/formation/view/FormationExpeditionView.h"

#include "core/mvc/ViewKit.h"
#include "package/formation/model/FormationModel.h"
#include "package/hero/model/vo/HeroSupportVo.h"
#include "package/tips/TipsController.h"
#include "platform/qx/ProgressBar.h"

namespace {

constexpr TextId kHeroIsDead{11162}, kOnlyOneFriend{21529}, kAlreadyUsed{21530};

bool isUsedUp(const Ref<HeroVo>& hero) {
    // The cast gives null for a hero that is not lent, who therefore does not count as used up.
    const auto lent = hero.as<HeroSupportVo>();
    return lent && lent->getIsUse();
}

bool isFriends(const Ref<HeroVo>& hero) {
    return !HeroKey::of(*hero).isOwn();
}

}  // namespace

HeroList FormationExpeditionView::getHeroList() const {
    HeroList heroes = FormationSupportView::getHeroList();
    // Stable, so the base's order survives in both parts: A, used-up B, C becomes A, C, B.
    std::stable_partition(heroes.begin(), heroes.end(), std::not_fn(isUsedUp));
    return heroes;
}

void FormationExpeditionView::refreshHeroItem(Widget& item, const Ref<HeroVo>& hero) {
    FormationSupportView::refreshHeroItem(item, hero);
    const HeroKey key = HeroKey::of(*hero);
    const FormationModel::HeroHp hp = getModel().getHeroHp(getTabId(), key.owner, key.id);
    const auto bar = item.find<ProgressBar>("wt_pb");
    bar->setVisible(true);
    bar->setValue(hp.getPercent());
    const Ref<Widget> deathMark = item.find("wt_dead");
    deathMark->setVisible(hp.isDead());
    onClick(deathMark, [] { TipsController::get().showTips(kHeroIsDead); });
}

void FormationExpeditionView::onHeroItemClick(const Ref<HeroVo>& hero) {
    if (isUsedUp(hero)) return TipsController::get().showTips(kAlreadyUsed);
    // Excursion is the exception: there a friend's hero is not refused because the draft already
    // holds one.
    if (isFriends(hero) && _args.type != Formation_Tab_Type::Excursion &&
        std::ranges::any_of(getDraft().getHeroes(), isFriends))
        return TipsController::get().showTips(kOnlyOneFriend);
    FormationView::onHeroItemClick(hero);
}
