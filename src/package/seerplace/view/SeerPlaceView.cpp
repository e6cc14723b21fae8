#include "package/seerplace/view/SeerPlaceView.h"

#include "core/mvc/ViewKit.h"
#include "package/common/HeldItem.h"
#include "package/global/GameData.h"
#include "package/props/PropsEvents.h"
#include "package/seerplace/SeerPlaceEvents.h"
#include "package/seerplace/SeerPlaceParams.h"
#include "package/seerplace/view/SeerConvertPage.h"
#include "package/seerplace/view/SeerSummonPage.h"
#include "package/shop/ShopController.h"
#include "package/tips/TipsController.h"

namespace {

enum Panel { kSummonPanel, kConvertPanel };

constexpr TextId kSummonHelp{11506}, kConvertHelp{11510};
constexpr ParamId<int> kDaysToSecondShop{338};
constexpr int kSeerCrystals = 24;

}  // namespace

SeerPlaceView::SeerPlaceView(const ViewInit& init)
    : FullScreenBgViewMarter(init),
      _summon(makePart<SeerSummonPage>(find("wt_summon"))),
      _convert(makePart<SeerConvertPage>(find("wt_convert"))) {}

SeerPlaceView::~SeerPlaceView() = default;

void SeerPlaceView::bindAllEvents() {
    const int items[] = {ConfigManager::getSystemParam(SeerPlaceParams::kSummonCost).tid,
                         ConfigManager::getSystemParam(SeerPlaceParams::kConversionItem), kSeerCrystals};
    for (int index = 0; const Ref<Widget>& holder : findNumbered("wt_money"))
        _holdings.push_back(createHeldItem(holder, at(items, index++), {}));

    onClick("btn_help", [this] {
        const TextId help = _tabs->getChosen() == kConvertPanel ? kConvertHelp : kSummonHelp;
        TipsController::get().openHelpTipsView(lang(help), *find("btn_help"));
    });
    onClick("btn_seerMarket", [] { ShopController::get().openProphetShopView(); });
    onClick("btn_lunhuiMarket", [] { ShopController::get().openLunhuiShopView(); });
}

void SeerPlaceView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::SEER_CHANGE_HERO, [this] { _convert->onOfferChanged(); });
    addGlobalEventHandler(Event::ONE_MORE_SUMMON_HEOR, [this] {
        if (_tabs->getChosen() == kSummonPanel) _summon->summonOnceMore();
    });
    addGlobalEventHandler(Event::Get_Item_Close, [this] { _summon->endOneMore(); });
    addGlobalEventHandler(Event::CLEAR_HERO_CHANGE_INFO, [this] {
        _summon->endOneMore();
        close();
    });
}

void SeerPlaceView::active(const SeerPlaceArgs& args) {
    openUIEffectAction(find("wt_form"), LEFT_TO_RIGHT);
    _summon->reset();
    _convert->reset();
    _tabs->show({.start = args.tab == SeerPlaceTab::Transform ? kConvertPanel : kSummonPanel,
                 .accepts = whileAlive([this](int panel) { return panel == kSummonPanel || !_summon->isSummoning(); }),
                 .onChosen = whileAlive([this](int panel) { showPanel(panel); })});
    find("btn_lunhuiMarket")
        ->setVisible(GameData::get().getOpenDays() >= ConfigManager::getSystemParam(kDaysToSecondShop));
    find("wt_shops")->restack();
}

void SeerPlaceView::deactive() {
    _summon->clear();
    _convert->clear();
}

void SeerPlaceView::showPanel(int panel) {
    _panels->setState(panel);
    setPanelBg(PathUtil::getJpgPath(panel == kSummonPanel ? "bigbg_66" : "bigbg_67"));
    if (panel == kSummonPanel)
        _summon->show();
    else
        _convert->show();
}
