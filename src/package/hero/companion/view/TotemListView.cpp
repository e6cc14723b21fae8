#include "package/hero/companion/view/TotemListView.h"

#include "core/mvc/ViewKit.h"
#include "package/common/EmptyNotice.h"
#include "package/excursion/ExcursionController.h"
#include "package/hero/HeroController.h"
#include "package/hero/Roster.h"
#include "package/hero/companion/HeroCompanionController.h"
#include "package/hero/companion/model/HeroCompanionModel.h"
#include "package/hero/companion/model/vo/TotemVo.h"
#include "package/hero/companion/view/AddOnRows.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/props/view/PropHero.h"

namespace {

constexpr TextId kNoTotems{956001};

/// Both lists and the title between them.
constexpr double kRoom = 720, kTitleHeight = 45;

/// Two rows show whole; of more there is always a part to be seen, so that the player scrolls.
double getLowerHeight(int count) {
    if (count <= 2) return count == 0 ? 0 : count * 150 - 40;
    return count == 3 ? 315 : count == 4 ? 380 : 530;
}

}  // namespace

void TotemListView::bindAllEvents() {
    onClick("btn_get", [this] {
        ExcursionController::get().openView();
        close();
    });
}

void TotemListView::active(const Ref<HeroVo>& hero) {
    using enum HeroCompanionModel::Filter;
    _hero = hero;
    HeroCompanionModel& companions = HeroCompanionController::get().getModel();
    const std::vector<Ref<TotemVo>> inactive = companions.getTotemList(Inactive);
    shareRoom(static_cast<int>(inactive.size()));
    const auto fillRow = [this](Widget& row, const Ref<TotemVo>& totem) { fill(row, totem); };
    setItemsOrNotice(*_activeList, companions.getTotemList(Active), fillRow, kNoTotems, qx::ScrollPosition::Reset);
    _deactiveList->setItems(inactive, fillRow, qx::ScrollPosition::Reset);
}

void TotemListView::shareRoom(int inactiveCount) {
    const double lower = getLowerHeight(inactiveCount);
    _deactiveList->setVisible(inactiveCount > 0);
    find("lab_deactive")->setVisible(inactiveCount > 0);
    _deactiveList->setHeight(lower);
    _activeList->setHeight(kRoom - lower - (inactiveCount > 0 ? kTitleHeight : 0));
    find("wt_lists")->restack();
}

void TotemListView::fill(Widget& row, const Ref<TotemVo>& totem) {
    showTotemIcon(*row.find("wt_icon"), *totem);
    onClick(row.find("wt_icon"), [totem] {
        HeroController::get().openTotemTipsView(totem->getType(), totem->getLv(), totem->getStep(), totem->getHeroId());
    });
    row.find<Label>("lab_name")->setText(totem->getName());
    row.find<Label>("lab_des")->setText(totem->getDesc());
    row.find("lab_des")->setVisible(!totem->getIsActive());
    showWearer(row, *totem);

    const bool isFree = !totem->getHasEquiped();
    row.find("btn_equip")->setVisible(totem->getIsActive() && isFree);
    row.find("btn_change")->setVisible(!isFree && totem->getHeroId() != _hero->getId());
    for (const auto button : {"btn_equip", "btn_change"})
        onClick(row.find(button), [this, totem] {
            HeroCompanionController::get().reqTotemPuton(_hero->getId(), totem->getType());
            close();
        });
    row.restack();
}

void TotemListView::showWearer(const Widget& row, const TotemVo& totem) const {
    row.find("wt_worn")->setVisible(totem.getHasEquiped());
    if (const Ref<HeroVo> wearer = findHero(totem.getHeroId()))
        PropHero::createHead(row.find("wt_wearer"), wearer->getTid(),
                             {.star = wearer->getStar(), .lv = wearer->getLevel()});
    else
        PropCell::clear(row.find("wt_wearer"));
}
