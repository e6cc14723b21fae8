/*
 * Draws the bar's locks and red dots from the state of other packages. listenForMarks ties global
 * events to the refreshers, and active() calls the same refreshers when the bar opens. Each
 * refresher reads the controllers and models afresh instead of trusting what an event carries, so
 * they may run repeatedly and in any order. The hero dot takes its own path, through
 * requestHeroRedDot and a delay.
 */
#include "core/mvc/ViewKit.h"
#include "package/artifact/ArtifactController.h"
#include "package/artifact/ArtifactEvents.h"
#include "package/bag/BagController.h"
#include "package/bag/BagEvents.h"
#include "package/bag/model/BagModel.h"
#include "package/dragon/DragonController.h"
#include "package/dragon/model/DragonModel.h"
#include "package/dup/DupController.h"
#include "package/dup/DupEvents.h"
#include "package/fashion/FashionController.h"
#include "package/fashion/FashionEvents.h"
#include "package/fashion/model/FashionModel.h"
#include "package/formation/FormationController.h"
#include "package/formation/FormationEvents.h"
#include "package/formation/model/FormationModel.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/funcopen/FuncOpenEvents.h"
#include "package/global/GlobalEvents.h"
#include "package/global/KingData.h"
#include "package/guild/GuildController.h"
#include "package/guild/model/GuildDefine.h"
#include "package/hero/HeroEvents.h"
#include "package/hero/Roster.h"
#include "package/hero/bag/HeroBagController.h"
#include "package/hero/bag/HeroBagEvents.h"
#include "package/hero/bag/model/HeroBagModel.h"
#include "package/hero/stone/HeroStoneEvents.h"
#include "package/mainUI/view/MainUIBottomView.h"
#include "package/props/PropsController.h"
#include "package/props/PropsTables.h"
#include "package/props/model/vo/ItemVo.h"
#include "package/shop/ShopEvents.h"
#include "package/task/TaskEvents.h"

namespace {

constexpr int kStepStone = 10001;
constexpr double kHeroDotDelay = 0.3;

// The sub type is compared only once the type is PROP, because a sub type number means nothing
// without its type. The item's tid must have a config row.
bool isProp(const ServerItem& item, int subType) {
    const auto cfg = ConfigManager::getItemConfig(item.tid);
    return cfg->type == ITEM_TYPE::PROP && cfg->sub_type == subType;
}

// Picks the items whose arrival can change the hero dot. The step stone is matched by its id,
// equipment by type and fashion fragments by sub type; other items leave the dot alone.
bool developsHeroes(const ServerItem& item) {
    const ITEM_TYPE type = ConfigManager::getItemConfig(item.tid)->type;
    return item.tid == kStepStone || type == ITEM_TYPE::EQUIP || type == ITEM_TYPE::EQUIP_UP ||
           isProp(item, ITEM_SUB_TYPE::FashionFragment);
}

// The flag alone is not enough: the item must also be a fashion or artifact magic prop.
bool isNewLook(const ReceivedItem& item) {
    return item.isSkinIncrease && (isProp(item, ITEM_SUB_TYPE::Fashion) || isProp(item, ITEM_SUB_TYPE::ArtifactMagic));
}

// One positive answer is enough, and the checks after it are then skipped, so the order affects
// cost but not the result.
bool hasHeroRedDot() {
    const FashionModel& skins = FashionController::get().getModel();
    return roster().checkIsShowMainUIRed() || FormationController::get().getModel().getHeroFormationRed() ||
           DragonController::get().getModel().checkIsShowHeroBagRed() ||
           HeroBagController::get().getModel().isBookTabRed() || skins.getCanUpLvRed() ||
           skins.getSkillFashionCanUpLvRed();
}

}  // namespace

void MainUIBottomView::listenForMarks() {
    using namespace Event;
    addGlobalEventHandlers(&MainUIBottomView::refreshLocks, UPDATE_LEVEL, Update_Func_Info);
    addGlobalEventHandlers(&MainUIBottomView::refreshRedDots, GuildRed, TASK_INFO_UPDATE, TASK_LIST_UPDATE,
                           UpdateGuildWarShopRed, UPDATE_DUP_RED_DOC, UPDATE_LEVEL, ArtifactRed, UpdateMainUIBagBtnRed);
    // deleteItem asks for the hero dot whatever was deleted, whereas added and updated items first
    // pass the filter in onItemsReceived.
    addGlobalEventHandlers(&MainUIBottomView::requestHeroRedDot, UpdateMainUIHeroBtnRed, UPDATE_HEROEXP, UPDATE_COIN,
                           UpdateArtifact, Fashion_UpLevel_Red, SkillFashion_UpLevel_Red, Hero_Stone_Red_Update,
                           Hero_Collect_Award_Update, deleteItem);
    // One change can cover several line-ups. Only a list that includes the main one matters here.
    addGlobalEventHandler(FORMATION_DATA_UPDATE, [this](const FormationChange& change) {
        if (contains(change.changeTypeList, Formation_Type::Main)) requestHeroRedDot();
    });
    addGlobalEventHandler(addItem, &MainUIBottomView::onItemsReceived);
    addGlobalEventHandler(updateItem, &MainUIBottomView::onItemsReceived);
}

// A lock shows while its feature is closed. The guild compares levels directly, as
// onUnionClickHandler does, so lock and tap agree: with a limit of 20, level 19 shows the lock and
// level 20 hides it.
void MainUIBottomView::refreshLocks() {
    const FuncOpenController& features = FuncOpenController::get();
    find("btn_union.img_lock")->setVisible(KingData::get().getLevel() < GuildDefine::getGuildOpenLvlLimit());
    find("btn_experience.img_lock")->setVisible(!features.isFuncOpen(Func_ID_Dup));
    find("btn_artifact.img_lock")->setVisible(!features.isFuncOpen(FUNC_ID_ARTIFACT));
}

// Covers the dots other than the hero one. The bag's dot needs just one of its two kinds of chip
// to be ready for composing.
void MainUIBottomView::refreshRedDots() {
    const BagModel& bag = BagController::get().getModel();
    UIUtil::setRedDocVisible(find("btn_bag"), bag.getChipItemIsCompose() || bag.getViceChipIsCompose());
    UIUtil::setRedDocVisible(find("btn_union"), GuildController::get().isShowMainGuildBtnRed());
    UIUtil::setRedDocVisible(find("btn_experience"), DupController::get().checkDupDoc());
    UIUtil::setRedDocVisible(find("btn_artifact"), ArtifactController::get().isShowArtifactRed());
}

// The answer walks the whole roster, and its triggers come in bursts.
void MainUIBottomView::requestHeroRedDot() {
    refreshSoon(kHeroDotDelay, &MainUIBottomView::refreshHeroRedDot);
}

void MainUIBottomView::refreshHeroRedDot() {
    UIUtil::setRedDocVisible(find("btn_hero"), hasHeroRedDot());
}

// The two tests are independent, so one batch can both ask for the hero dot and present a new
// look. However many new looks a batch holds, a single one is passed to the bag controller.
void MainUIBottomView::onItemsReceived(const std::vector<ReceivedItem>& items) {
    if (findIf(items, &developsHeroes)) requestHeroRedDot();
    if (const ReceivedItem* look = findIf(items, &isNewLook))
        BagController::get().clickedBagItem(PropsController::createServerItemVo(*look));
}
