/*
 * Runs two popups: one shows the skin of an item and lets the player use it, the other presents a
 * newly gained skin and shares it to a chat channel. Using an item does not send anything from
 * here; it ends in the callback that the opener passed in. If the player already owns the other
 * kind of variant of the same look, permanent against limited, the callback goes to a message view
 * with a question instead of being called directly.
 */
#include "package/fashion/view/FashionPopups.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/chat/model/ChatDefine.h"
#include "package/fashion/FashionController.h"
#include "package/fashion/FashionTables.h"
#include "package/fashion/model/FashionModel.h"
#include "package/hero/HeroTables.h"
#include "package/hero/Roster.h"
#include "package/props/PropsTables.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kNoSuchHero{351}, kAskToReplaceLimited{606301}, kAskToConvert{357};
constexpr TextId kHeroOfSkin{11281};

/// A limited skin that a permanent one replaces is worth its `change` for each week begun of the whole days left.
ItemCount worthOfRest(const FashionVo& limited) {
    constexpr Seconds kWeekDays = 7;
    const Seconds days = secondsUntil(limited.getTime()) / TimeUtil::kDay;
    // A copy, so that the multiplication below leaves the config row as it is.
    ItemCount worth = at(limited.getCfg()->change, 0);
    // Rounds up to whole weeks: with eight and a half days left, `days` is 8 and (8 + 6) / 7 gives
    // 2, so the `change` counts twice.
    worth.num *= (days + kWeekDays - 1) / kWeekDays;
    return worth;
}

}  // namespace

void FashionTipsView::bindAllEvents() {
    onClick("btn_use", [this] {
        // use() still reads _args after this, so deactive() must not reset them; it only clears
        // the stand.
        close();
        use();
    });
}

void FashionTipsView::active(const FashionTipsArgs& args) {
    _args = args;
    const auto item = ConfigManager::getItemConfig(args.tid);
    const auto skin = FashionController::get().getFashionCfgByItemTid(args.tid);
    find<Label>("lab_title")->setText(item->name);
    find<RichLabel>("rlab_desc")->setText(lang(item->desc));
    find("img_line")->setVisible(args.isShowBtn);
    find("btn_use")->setVisible(args.isShowBtn);
    // The first value of the item is the hero template. The level is the one the opener passed, 0
    // by default, and not that of an owned skin.
    _stand->show(at(item->value, 0), {skin.key(), args.lv});
    find("wt_body")->restack();
}

void FashionTipsView::use() const {
    const int heroTid = at(ConfigManager::getItemConfig(_args.tid)->value, 0);
    // Without the hero the player gets only this tip, and the callback is not run.
    if (!roster().hasHeroByTid(heroTid)) return TipsController::get().showTips(kNoSuchHero);

    const FashionModel& model = FashionController::get().getModel();
    const auto skin = FashionController::get().getFashionCfgByItemTid(_args.tid);
    // A limited variant points to its permanent one by to_forever. The items are compared, not the
    // ids: a skin counts as permanent if the row it points to has the same item as its own.
    const bool isPermanent = ConfigManager::getFashionCfg(skin->to_forever)->tid == skin->tid;
    std::optional<std::string> question;
    if (isPermanent) {
        if (const Ref<FashionVo> limited = model.getIsHaveTimeLimitedSkinFashion(heroTid, skin->type)) {
            const ItemCount worth = worthOfRest(*limited);
            question = lang(kAskToReplaceLimited, worth.tid.value, worth.num);
        }
    } else if (model.getIsHaveForeverFashion(heroTid, skin->type)) {
        // The item's own skin gives the amount here, a single `change` with no weeks to count,
        // since the limited variant has not been started.
        const ItemCount& worth = at(skin->change, 0);
        question = lang(kAskToConvert, worth.tid.value, worth.num);
    }
    // The callback may be empty, hence the test before the direct call.
    if (question)
        TipsController::get().openCustomTipsMessageView(*question, _args.callBack);
    else if (_args.callBack)
        _args.callBack();
}

void FashionAwardView::active(const FashionAwardArgs& args) {
    // Kept for share(), which is handed only the channel.
    _fashionId = args.fashion_id;
    const auto skin = ConfigManager::getFashionCfg(args.fashion_id);
    find<Label>("lab_name")->setText(lang(skin->name));
    find<Label>("lab_hero")->setText(lang(kHeroOfSkin, ConfigManager::getHeroConfig(args.hero_tid)->name));
    const auto stand = find("wt_hero");
    // The figure stands at half the width and a tenth of the height: in a node of 400 by 600, at
    // (200, 60).
    _hero = addHeroModelByModelId(
        *stand, skin->model,
        {.actions = {"show"}, .scale = kFigureScale, .position = {stand->getWidth() / 2, stand->getHeight() * 0.1}});
    _hero.set->setZOrder(kFigureOrder);
}

void FashionAwardView::share(ChatDefine::channelID channel) {
    FashionController::get().reqShareFashion(_fashionId, channel);
}
