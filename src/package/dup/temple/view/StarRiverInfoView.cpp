/*
 * Draws the temple's six seats, each with a name, a title picture and a figure. Opening asks the
 * server for the seats but draws the known ones straight away; the reply reaches the model, whose
 * event draws them again. Widgets are numbered from 1 like the bosses, and each figure is
 * remembered by its model resource so that a redraw rebuilds only those whose resource differs.
 */
#include "package/dup/temple/view/StarRiverInfoView.h"

#include "core/base/TextureCache.h"
#include "core/mvc/ViewKit.h"
#include "package/common/HelpButton.h"
#include "package/dup/temple/DupTempleController.h"
#include "package/dup/temple/DupTempleEvents.h"
#include "package/dup/temple/DupTempleTables.h"
#include "package/dup/temple/model/DupTempleModel.h"
#include "package/dup/temple/model/vo/StarRiverTemple.h"
#include "package/dup/temple/view/TempleParts.h"
#include "package/hero/HeroTables.h"

namespace {

constexpr TextId kQualification{39005}, kHelp{39018};
// A free seat's name is one grey on opening and another once an update has come in.
constexpr Color kHeldColor = Color::hex(0xfffb63), kFreeColor = ColorUtil::GRAY5, kFreeAgainColor = ColorUtil::GRAY4;
constexpr double kFigureScale = 0.8;
constexpr int kQualificationLines = 3;

StarRiverTempleInfoVo getSeat(int bossId) {
    return DupTempleController::get().getModel().getStarRiverInfo()->getDupInfo(bossId);
}

ConfigRow<HeroModelCfg> getShownModel(const StarRiverTempleInfoVo& seat, int bossId) {
    // A free seat shows the boss; a held one shows the holder's image.
    if (seat.isEmptyGodHood()) return TempleParts::getBossModel(bossId);
    return getModelByImageId(seat.getShowModelId());
}

}  // namespace

void StarRiverInfoView::bindAllEvents() {
    bindHelpButton(find("btn_help"), kHelp);
    // The id is captured by value, so each seat keeps its own number after the loop moves on.
    for (int bossId = 1; bossId <= kSeatCount; ++bossId)
        onClick(fmt::format("wt_godhood{}", bossId), [bossId] { DupTempleController::get().reqTempBossInfo(bossId); });
}

void StarRiverInfoView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::StarRiverTempleInfo, [this] { showSeats(kFreeAgainColor); });
}

void StarRiverInfoView::active() {
    DupTempleController::get().reqTempleBossPanel();
    openUIEffectAction(find("wt_panel"), LEFT_TO_RIGHT);
    for (int line = 1; line <= kQualificationLines; ++line) {
        const auto boss = ConfigManager::getTempleBossCfg(2 * line - 1);
        find<Label>(fmt::format("rlab_qualified{}", line))
            ->setText(lang(kQualification, lang(boss->name), boss->limit));
    }
    // Does not wait for the reply; a seat not yet reported counts as free.
    showSeats(kFreeColor);
}

void StarRiverInfoView::deactive() {
    // The full-screen background is dropped from the cache as the view closes, so its memory is
    // not held in between.
    TextureCache::get().removeTexture(getPanelBg());
}

void StarRiverInfoView::showSeats(Color freeColor) {
    for (int bossId = 1; bossId <= kSeatCount; ++bossId) {
        const StarRiverTempleInfoVo seat = getSeat(bossId);
        const Ref<Widget> place = find(fmt::format("wt_godhood{}", bossId));
        const auto name = place->find<Label>("lab_name");
        name->setText(seat.isEmptyGodHood() ? lang(TempleParts::kFreeSeat) : seat.getName());
        name->setTextColor(seat.isEmptyGodHood() ? freeColor : kHeldColor);
        place->find("img_title")->setPicture(TempleParts::getTitlePicture(bossId));
        showFigure(bossId, *place->find("wt_model"));
    }
}

void StarRiverInfoView::showFigure(int bossId, Widget& stand) {
    const StarRiverTempleInfoVo seat = getSeat(bossId);
    const auto model = getShownModel(seat, bossId);
    // Boss ids start at 1 and the array at 0, so boss 6 uses the last entry.
    ShownFigure& shown = at(_figures, bossId - 1);
    const std::string resource = model ? model->res : "";
    // Stores the new resource and compares the old one in a single step. Before the first draw the
    // old one is nullopt, which equals no string, not even an empty one, so the first call always
    // goes on to build the figure.
    if (std::exchange(shown.resource, resource) == resource) return;

    // The old figure has to leave the stand before its successor is added.
    shown.figure.destroy();
    const FigureOptions options{{"show"}, kFigureScale, {stand.getWidth() / 2, 0}};
    const WornSkin skin{seat.getFashionId(), seat.getFashionLv()};
    // Only a holder who wears a skin is built from the player image, as that path takes the skin.
    // A free seat or a skin id of 0 needs just the model found above.
    shown.figure = seat.isEmptyGodHood() || skin.fashionId == 0
                       ? addHeroModelByModelId(stand, model.key(), options)
                       : addHeroModelByHead(stand, seat.getShowModelId(), options, skin);
}
