/*
 * Shows what a sacrifice or a sale returns and, once confirmed, sends the request that fits.
 * active() keeps the arguments, whose type then selects the wording, the message and the request.
 * Chosen heroes of five stars or more, and chips of which the bag holds enough for a whole hero,
 * lead to a second question. The smaller view at the end only shows returns and sends nothing.
 */
#include "package/hero/recycle/view/HeroSacrificeTipsView.h"

#include "core/mvc/ViewKit.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/common/CommonTexts.h"
#include "package/common/EmptyNotice.h"
#include "package/hero/Roster.h"
#include "package/hero/companion/HeroCompanionController.h"
#include "package/hero/recycle/HeroRecycleController.h"
#include "package/hero/recycle/HeroRecycleEvents.h"
#include "package/hero/stone/HeroStoneController.h"
#include "package/props/PropsController.h"
#include "package/props/PropsTables.h"
#include "package/tips/TipsController.h"

namespace {

using Type = HeroSacrificeTipsArgs::Type;

constexpr TextId kHeroes{908}, kChips{909}, kStones{540012}, kVice{53026};
constexpr TextId kHeroesReturn{914}, kChipsReturn{917}, kAllHeroesReturn{606709}, kStonesReturn{540014};
constexpr TextId kViceReturns{53025}, kStoneIsRare{605259};
constexpr TextId kSellStones{540013}, kSellVice{53024};
constexpr TextId kAskForFiveStars{915}, kAskForWholeHero{918}, kCompose{919};
constexpr TextId kNobodyToSacrifice{902};

constexpr int kDearStar = 5;
constexpr int kSecondsToReflect = 9;

struct Wording {
    TextId title, message;
    /// Left out, the layout's.
    TextId okLabel;
};

// Has no default, so the compiler can warn of a type that is not handled. AllHeroes and NoHeroes
// share the wording after the switch.
Wording wordingOf(Type type) {
    switch (type) {
        case Type::Heroes: return {kHeroes, kHeroesReturn};
        case Type::Fragments: return {kChips, kChipsReturn};
        case Type::ViceGeneral: return {kVice, kViceReturns, kSellVice};
        case Type::Stones:
        case Type::OneStone: return {kStones, kStonesReturn, kSellStones};
        case Type::AllHeroes:
        case Type::NoHeroes: break;
    }
    return {kHeroes, kAllHeroesReturn};
}

void askAgain(const std::string& message, TextId title, Callback<> onOk) {
    TipsController::get().openCustomTipsMessageView(
        message, std::move(onOk),
        {.title = lang(title), .okLabel = lang(CommonText::kConfirm), .disableSecond = kSecondsToReflect});
}

// Five stars count as dear, four do not. An id that is no longer in the roster is not dear either.
bool isDear(const HeroId& id) {
    const Ref<HeroVo> hero = findHero(id);
    return hero && hero->getStar() >= kDearStar;
}

}  // namespace

// Sacrifices of chosen heroes and of chips rely on this event to close the dialog, as onOk()
// returns without closing it.
void HeroSacrificeTipsView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::HERO_SACRIFICE_ACTION, &HeroSacrificeTipsView::close);
}

void HeroSacrificeTipsView::active(const HeroSacrificeTipsArgs& args) {
    // Must be stored before getMessage() is called below, which reads the type, the item and the
    // warning from it.
    _args = args;
    const Wording wording = wordingOf(args.type);
    showReturns({.title = lang(wording.title),
                 .message = getMessage(),
                 .items = PropsController::createServerItemVos(args.award_list),
                 .okLabel = lang(wording.okLabel ? wording.okLabel : CommonText::kConfirm)});
    showEmptyNotice(*find("pgv_awards"), args.type == Type::NoHeroes, kNobodyToSacrifice);
}

std::string HeroSacrificeTipsView::getMessage() const {
    const TextId message = wordingOf(_args.type).message;
    if (_args.type == Type::Fragments) {
        const auto chip = ConfigManager::getItemConfig(_args.tid);
        // Quality 0 gets a color of its own; the others are looked up in the table by their
        // number.
        const std::string_view color = chip->quality == 0 ? "#412f20" : TINT_ITEM_COLOR_STR_TEXT[chip->quality];
        return lang(message, _args.num, fmt::format("<font color={}>{}</font>", color, chip->name));
    }
    // A warning about stones adds a second line in red below the usual message.
    if (_args.magicStoneTipsType == StoneTipsWarning::None) return lang(message);
    return fmt::format("{}<br/><font color=#dd3225>{}</font>", lang(message), lang(kStoneIsRare));
}

void HeroSacrificeTipsView::onOk() {
    switch (_args.type) {
        // The sacrifice itself closes the dialog, at once or after a second question.
        case Type::Heroes: return sacrificeHeroes();
        case Type::Fragments: return sacrificeChips();
        // There is nothing to send, so the dialog stays open under the toast.
        case Type::NoHeroes: return TipsController::get().showTips(kNobodyToSacrifice);
        case Type::ViceGeneral: HeroCompanionController::get().reqSellHeroVice(_args.itemId); break;
        case Type::Stones: HeroStoneController::get().reqMagicStoneSell(); break;
        case Type::OneStone: HeroStoneController::get().reqMagicStoneSellOne(_args.itemId); break;
        // With true no ids are passed along; sacrificeHeroes() passes false and the chosen ids.
        case Type::AllHeroes: HeroRecycleController::get().CSSacrificeHero(true); break;
    }
    close();
}

void HeroSacrificeTipsView::sacrificeHeroes() const {
    // Holds its own copy of the ids and does not touch the dialog, so it can still run after the
    // dialog has gone.
    const Callback<> send =
        detached([ids = _args.heroIds] { HeroRecycleController::get().CSSacrificeHero(false, ids); });
    // One dear hero is enough: stars of 4, 4 and 5 ask again, while 4, 4 and 4 are sent at once.
    if (findIf(_args.heroIds, isDear)) return askAgain(lang(kAskForFiveStars), kHeroes, send);
    send();
}

void HeroSacrificeTipsView::sacrificeChips() const {
    const Callback<> send =
        detached([tid = _args.tid, num = _args.num] { HeroRecycleController::get().CSSacrificeMaterial(tid, num); });
    const BagModel& bag = BagController::get().getModel();
    // Looks at the stock in the bag, not at the number given up. If a hero needs 50 chips and the
    // bag holds 60, giving up 5 still asks; with 40 in the bag the request goes out directly.
    if (!bag.checkBagNumIsEnoughByTID(_args.tid, ChipRules::getNeedNum(_args.tid))) return send();
    // The text carries a link to the chips in the bag, so the player can compose the hero instead.
    askAgain(TipsController::insertLinkData(lang(kAskForWholeHero), TipsElementClickType::JumpToBagChip, lang(kCompose),
                                            {.color = "#139020"}),
             kChips, send);
}

// Without a decision to make, there is no cancel button.
void HeroSacrificeTipsForgetView::active(const ServerItems& awards) {
    showReturns({.title = lang(kHeroes),
                 .message = lang(kHeroesReturn),
                 .items = PropsController::createServerItemVos(awards),
                 .isShowCancel = false});
}
