/*
 * Lists the figures that can stand for the player and shows the model, attributes and conditions
 * of the chosen one. A figure is either a skin or a hero, and the helpers at the top hide that
 * difference from the page. The page starts with the avatar in use; `refreshChoice` then fills the
 * panels, and the button either asks for the change or tells what is missing. Two events refresh
 * the list.
 */
#include "package/ornament/view/PlayerChangeChancesView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/common/AttrTexts.h"
#include "package/fashion/FashionController.h"
#include "package/fashion/FashionTables.h"
#include "package/fashion/model/FashionModel.h"
#include "package/global/GlobalEvents.h"
#include "package/global/KingData.h"
#include "package/hero/HeroTables.h"
#include "package/hero/Roster.h"
#include "package/ornament/OrnamentController.h"
#include "package/ornament/OrnamentEvents.h"
#include "package/ornament/OrnamentTables.h"
#include "package/ornament/model/OrnamentModel.h"
#include "package/ornament/view/OrnamentTexts.h"
#include "package/props/view/PropHead.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kInUseAlready{12352};
constexpr TextId kStarCondition{12311}, kLevelCondition{12312}, kSkinCondition{12313}, kNotMet{12314}, kMet{12315};
constexpr double kHeadScale = 0.9, kFootHeight = 20;
/// Leaves room for a weapon held out.
constexpr double kModelScale = 0.8;

struct Look {
    std::string name;
    int icon = 0, model = 0;
};

/// Empty when a table lacks the skin or the hero.
Look lookOf(const PlayerImageCfg& figure) {
    if (!figure.isSkin()) {
        const auto hero = ConfigManager::getHeroConfig(figure.hero);
        return hero ? Look{hero->name, hero->icon, hero->model} : Look();
    }
    // The look goes by the shown skin, whereas `attrsOf` goes by the level skin, so the two keys
    // are not interchangeable.
    const auto skin = ConfigManager::getFashionCfg(figure.getShownSkin());
    return skin ? Look{lang(skin->name), skin->icon, skin->model} : Look();
}

/// A skin figure has those of its skin, at the level that the player has brought it to.
AttrValues attrsOf(const PlayerImageCfg& figure) {
    if (!figure.isSkin()) return figure.attr;
    const auto skin = ConfigManager::getFashionCfg(figure.getLevelSkin());
    const int level = FashionController::get().getModel().getFashionLvByFashionId(skin.key());
    // With no skin row, or no entry found for the level, the figure has no attributes.
    const auto* bonus = skin ? findValue(skin->lv_attr, level) : nullptr;
    return bonus ? bonus->attr : AttrValues();
}

struct Condition {
    std::string text;
    bool isMet = false;
};

/// Of a hero figure: a hero with enough stars, and then a player level.
Condition heroCondition(const Json& value) {
    // Both kinds of entry share one list and are told apart by their shape: an array such as
    // [1001, 5] asks for hero 1001 with 5 stars, a plain number such as 30 for player level 30.
    if (!value.isArray()) {
        const auto level = static_cast<int>(value.asInteger());
        return {lang(kLevelCondition, level), KingData::get().getLevel() >= level};
    }
    const auto tid = static_cast<int>(at(value.elements(), 0).asInteger());
    const auto star = static_cast<int>(at(value.elements(), 1).asInteger());
    return {lang(kStarCondition, ConfigManager::getHeroConfig(tid)->name, star),
            roster().getHeroStarIsAchieve(tid, star)};
}

std::vector<Condition> conditionsOf(const PlayerImageCfg& figure) {
    if (figure.value.empty()) return {};
    // A skin figure gets a single condition, however many entries `value` has. Its `isMet` keeps
    // the default false, and `showConditions` makes up for that by looking at ownership.
    if (figure.isSkin()) return {{lang(kSkinCondition, lookOf(figure).name)}};
    return mapped(figure.value, heroCondition);
}

}  // namespace

void PlayerChangeChancesView::active() {
    startWith(KingData::get().getAvatar());
}

void PlayerChangeChancesView::bindAllEvents() {
    onClick("btn_change", &PlayerChangeChancesView::changeFigure);
}

void PlayerChangeChancesView::addAllGlobalEventHandler() {
    addGlobalEventHandlers(&PlayerChangeChancesView::refreshList, Event::UpdateHeadImage, Event::UPDATE_KINGAVATAR);
}

// The id has to be cleared along with the model: `showModel` skips a figure whose id is already
// noted, so reopening the page on the same figure would leave the stand empty.
void PlayerChangeChancesView::deactive() {
    _model.destroy();
    _shownFigure = 0;
}

std::vector<int> PlayerChangeChancesView::getEntries() const {
    return getModel().getHeadImageList();
}

void PlayerChangeChancesView::fillRow(Widget& row, int id) {
    const Look look = lookOf(*ConfigManager::getHeadImageCfg(id));
    PropHead::createHead(row.find("wt_head"), look.icon, {.isHero = true, .scale = kHeadScale})
        .setGrayEnabled(!getModel().getHeadImageIsActive(id));
    row.find<Label>("lab_name")->setText(look.name);
    row.find("img_use")->setVisible(id == KingData::get().getAvatar());
}

void PlayerChangeChancesView::markRow(Widget& row, bool isChosen) {
    showPulsing(*row.find("img_choose"), isChosen);
}

void PlayerChangeChancesView::refreshChoice() {
    // The button is enabled only with a choice, which `changeFigure` counts on when it
    // dereferences it.
    setWidgetEnabled(find("btn_change"), getChosen().has_value());
    if (!getChosen()) return;
    const auto figure = ConfigManager::getHeadImageCfg(*getChosen());
    showModel(*figure);
    showAttrs(*figure);
    showConditions(*figure);
}

void PlayerChangeChancesView::showModel(const PlayerImageCfg& figure) {
    // Notes the new id and compares the old one in a single step, so that a refresh with the same
    // figure chosen keeps the model instead of building it again.
    if (std::exchange(_shownFigure, figure.id) == figure.id) return;
    _model.destroy();
    Widget& stand = *find("wt_model");
    _model = addHeroModelByModelId(
        stand, lookOf(figure).model,
        {.actions = {"show"}, .scale = kModelScale, .position = {stand.getWidth() / 2, kFootHeight}});
}

/// In two columns.
void PlayerChangeChancesView::showAttrs(const PlayerImageCfg& figure) {
    // The row's own `attr` decides whether there is anything to list, even for a skin figure,
    // whose values then come from the level of its skin.
    find("lab_noAttrs")->setVisible(figure.attr.empty());
    find<List>("lv_attrs")
        ->setItems(figure.attr.empty() ? AttrValues() : attrsOf(figure),
                   [](Widget& row, const AttrValue& attr, int index) {
                       const std::string value = attrGainText(attr);
                       const std::string text = getAttrName(attr.type) + " " + ColorUtil::getGreenTxt(value);
                       // Index 0 is aligned left, 1 right and 2 left again, so the columns read
                       // line by line.
                       row.find<RichLabel>("lab_attr")
                           ->setText(index % 2 == 0 ? UIUtil::setRichTextLeft(text) : UIUtil::setRichTextRight(text));
                   });
}

void PlayerChangeChancesView::showConditions(const PlayerImageCfg& figure) {
    const bool isOwned = getModel().getHeadImageIsActive(figure.id);
    find("lab_noConditions")->setVisible(figure.value.empty());
    find<List>("lv_conditions")->setItems(conditionsOf(figure), [isOwned](Widget& row, const Condition& condition) {
        // Owning the figure overrules the single conditions, so an owned one shows them all as
        // met. For a skin figure this is the only way to get there.
        const bool isMet = isOwned || condition.isMet;
        row.find<RichLabel>("lab_condition")->setText(UIUtil::setRichTextLeft(condition.text));
        const auto state = row.find<Label>("lab_state");
        state->setText(lang(isMet ? kMet : kNotMet));
        state->setTextColor(isMet ? ColorUtil::GREEN2 : ColorUtil::ORANGE);
    });
}

void PlayerChangeChancesView::changeFigure() {
    TipsController& tips = TipsController::get();
    const int id = *getChosen();
    // The order matters: the figure in use is also turned away when it is owned, which saves a
    // needless request, and the tip on what is missing is reached only by figures that the player
    // does not own.
    if (id == KingData::get().getAvatar()) return tips.showTips(kInUseAlready);
    if (getModel().getHeadImageIsActive(id)) return OrnamentController::get().reqChangeImage(id);
    const auto figure = ConfigManager::getHeadImageCfg(id);
    tips.showTips(figure->hero > 0 ? OrnamentText::kNeedsHero : OrnamentText::kNeedsSkin, lookOf(*figure).name);
}
