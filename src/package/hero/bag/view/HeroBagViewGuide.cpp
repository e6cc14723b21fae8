#include "core/mvc/ViewKit.h"
#include "package/global/KingData.h"
#include "package/guide/GuideController.h"
#include "package/guide/model/GuideModel.h"
#include "package/hero/HeroGrowthTables.h"
#include "package/hero/bag/view/HeroBagView.h"
#include "package/hero/bag/view/HeroHandbookPage.h"

namespace {

using enum GuideId;

/// The first step leads here, and the hero screen goes on with the third.
constexpr int kStep = 2;

constexpr int kFirstHeroTid = 10403;
constexpr int kGridColumns = 4, kRowsInView = 5;
constexpr int kDestinyStar = 10;

/// In the order in which they are asked for; the first one that runs decides.
constexpr std::array kGuides{HeroGrowUp,     RelicsGuide,         DragonGuide,       FormationGuide,
                             CatalogueGuide, ExclusiveGuide,      HolyEquipGuide,    FashionGuide,
                             ViceHeroGuide,  EquipExclusiveGuide, SKillFashionGuide, DestinyGuide};

GuideController& guides() {
    return GuideController::get();
}

bool isHeroFor(GuideId guide, const Ref<HeroVo>& hero) {
    switch (guide) {
        case HeroGrowUp: return hero->getTid() == kFirstHeroTid;
        // The king's own hero has to pass the second gate.
        case HolyEquipGuide: return hero->isHolyEquipOpen(hero->getTid() == HeroDefine::KING_HERO_TID ? 1 : 0);
        case DestinyGuide:
            return hero->getId() && hero->getStar() >= kDestinyStar && ConfigManager::getHeroDestinyCfg(hero->getTid());
        case FashionGuide:
        case SKillFashionGuide: return hero->getId() && GuideModel::isHeroFor(guide, hero);
        default: return GuideModel::isHeroFor(guide, hero);
    }
}

void finishGuide() {
    guides().updateStepIndex();
    guides().checkNextGuide();
    guides().closeGuide();
}

}  // namespace

void HeroBagView::checkGuideOnce() {
    if (!_hasSlidIn || _heroList.empty() || std::exchange(_hasCheckedGuide, true)) return;
    checkGuide();
}

void HeroBagView::checkGuide() {
    const GuideId* const running = findIf(kGuides, [](GuideId guide) { return guides().isGuiding(guide); });
    if (!running || guides().getCurStep() != kStep) return;
    const GuideId guide = *running;
    switch (guide) {
        case RelicsGuide: return guideToPage(HeroBagPage::Holy);
        case DragonGuide: return guideToPage(HeroBagPage::Dragon);
        case CatalogueGuide: return guideCatalogue();
        default: break;
    }

    const auto hero = std::ranges::find_if(_heroList, [guide](const auto& each) { return isHeroFor(guide, each); });
    if (hero != _heroList.end()) {
        const int index = static_cast<int>(hero - _heroList.begin());
        // The first lesson keeps its finger on the first row, wherever the hero stands.
        return guideToHero(guide == HeroGrowUp ? std::min(index, kGridColumns - 1) : index, *hero);
    }
    // The others wait for such a hero.
    if (guide != HeroGrowUp && guide != DestinyGuide) return;
    guides().closeGuide();
    guides().getModel().skipGuide();
}

void HeroBagView::guideToHero(int index, const Ref<HeroVo>& hero) {
    // The finger takes every touch, so the player could not scroll to a cell below the screen.
    if (index / kGridColumns >= kRowsInView) _grid->scrollToItem(index);
    guides().pointAt(_grid->getItem(index), whileAlive([this, hero] {
                         guides().updateStepIndex();
                         openHero(hero);
                     }));
}

void HeroBagView::guideToPage(HeroBagPage page) {
    guides().pointAt(getPageButton(page), whileAlive([this, page] {
                         finishGuide();
                         onClickPage(page);
                     }));
}

void HeroBagView::guideCatalogue() {
    const auto pointAtBook = [this] {
        guides().pointAt(_handbookPage->getCatalogueButton(), whileAlive([this] {
                             finishGuide();
                             _handbookPage->openCatalogue();
                         }));
    };
    guides().pointAt(getPageButton(HeroBagPage::Handbook), whileAlive([this, pointAtBook] {
                         guides().updateStepIndex();
                         onClickPage(HeroBagPage::Handbook);
                         pointAtBook();
                     }));
}
