/*
 * Browses the magic forms one at a time, with pages for tasks, attributes and spirit. choose()
 * refreshes the list and settles the shown form, and redraw() draws it, marks it as seen and sets
 * the red dots on the arrows. Global events lead back into these two or into a single page, so
 * _forms and _form are the state that the handlers share. choose() has to run before redraw(),
 * which just hides the body when no form is set.
 */
#include "package/artifact/view/ArtifactMagicView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/artifact/ArtifactController.h"
#include "package/artifact/ArtifactEvents.h"
#include "package/artifact/model/ArtifactModel.h"
#include "package/artifact/view/ArtifactFigure.h"
#include "package/bag/BagEvents.h"
#include "package/common/CommonTexts.h"

namespace {

constexpr TextId kShortOfMaterial{12055}, kNotOwned{603243};

ArtifactModel& model() {
    return ArtifactController::get().getModel();
}

/// The form whose page has what a red dot of this one tells of, if there is anything.
std::optional<int> getDottedForm(const Ref<ArtifactMagicVo>& form) {
    if (model().isNewMagic(form->getID())) return form->getID();
    if (!form->getIsActivate() && form->getExchangeItemIsEnough()) return form->getID();
    // This can hold only for an active form: getLvupMaterialEnough() asks for that itself, and an
    // inactive form with a met price has returned above. An active limited form 21 leading to form
    // 1 therefore puts the dot on form 1.
    if (form->isLimited() ? form->getExchangeItemIsEnough() : form->getLvupMaterialEnough())
        return form->getCfg().to_forever;
    return std::nullopt;
}

}  // namespace

void ArtifactMagicView::bindAllEvents() {
    onClick("btn_left", [this] { turn(-1); });
    onClick("btn_right", [this] { turn(1); });
    onClick("btn_smelt", [] { ArtifactController::get().onOpenSmeltView(); });
    onClick("btn_activate", &ArtifactMagicView::askToActivate);
    onClick("btn_useItem", &ArtifactMagicView::askToActivate);
    onClick("btn_toAttributes", [this] { showPage(Page::Attributes); });
    onClick("btn_toSpirit", [this] { showPage(Page::Spirit); });
    onClick("btn_wear", &ArtifactMagicView::wear);
    onClick("btn_takeOff", &ArtifactMagicView::takeOff);
    onClick("btn_upgrade", [this] {
        if (_cost->pay()) ArtifactController::get().reqArtifactMagicUpLv(_form->getID());
    });
}

void ArtifactMagicView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UpdateArtifactMagic, [this] {
        choose();
        redraw();
    });
    addGlobalEventHandler(Event::UpdateArtifactMagicTask, [this](int magicId) {
        // Task news about another form, or while a different page is open, changes nothing on
        // screen.
        if (_form && _form->getID() == magicId && getPage() == Page::Tasks) showTasks();
    });
    addGlobalEventHandler(Event::ArtifactMagicChange, [this] {
        if (_form && _form->getIsActivate()) showPage(Page::Attributes);
    });
    addGlobalEventHandler(Event::bagUpdate, [this] { refreshSoon(0, &ArtifactMagicView::redraw); });
}

void ArtifactMagicView::setUp() {
    _cost = CostSlot::create(find("wt_cost"), growthCostOptions(kShortOfMaterial));
    find("img_bg")->setPicture(PathUtil::getPngPath("bigbg_81"));
}

void ArtifactMagicView::active(const ArtifactMagicArgs& args) {
    _artifactId = args.artifactID;
    // Cleared so that choose() starts from the artifact's worn form and not from the one shown
    // last time.
    _form = nullptr;
    openUIEffectAction(find("wt_panel"), LEFT_TO_RIGHT);
    choose();
    redraw();
}

void ArtifactMagicView::deactive() {
    if (_figure) std::exchange(_figure, nullptr)->destroy();
}

/// The shown form stays. At first it is the one that the artifact wears, or else the first of all.
void ArtifactMagicView::choose() {
    _forms = model().getArtifactMagicList();
    if (_form && contains(_forms, _form)) return;
    const Ref<ArtifactVo> artifact = _artifactId ? model().getArtifactVoByID(*_artifactId) : nullptr;
    _form = artifact ? model().getArtifactMagicVoByID(artifact->getMagicID()) : nullptr;
    if (!_form && !_forms.empty()) _form = _forms.front();
}

void ArtifactMagicView::turn(int by) {
    const std::optional<int> index = indexOf(_forms, _form);
    // Null past either end, so turning stops there and doesn't wrap round.
    const Ref<ArtifactMagicVo>* next = index ? tryAt(_forms, *index + by) : nullptr;
    if (!next) return;
    _form = *next;
    redraw();
}

void ArtifactMagicView::redraw() {
    find("wt_body")->setVisible(static_cast<bool>(_form));
    if (!_form) return;
    showFigure();
    find("btn_smelt")->setVisible(model().isShowSmelt());
    find<Label>("lab_time")->setText(lang(kNotOwned));
    showPage(getPage());
    // Must come before the arrows. While the shown form still counts as new, getDottedForm()
    // answers with its own id, which would hide a dot leading to its permanent version.
    model().removeShowRedMagicId(_form->getID());
    showArrowDots();
}

void ArtifactMagicView::showFigure() {
    const ArtifactMagicCfg& cfg = _form->getCfg();
    if (_figure) _figure->destroy();
    _figure = addTreasureFigure(*find("wt_figure"), cfg.effect, _form->getIsActivate());
    find<Label>("lab_name")->setText(lang(cfg.name));
    find<RichLabel>("rlab_desc")->setText(lang(CommonText::kAlignCenter, lang(cfg.desc)));
}

void ArtifactMagicView::showArrowDots() const {
    bool hasLeft = false, hasRight = false;
    for (const Ref<ArtifactMagicVo>& form : _forms) {
        // Forms run in the order of ids, so a smaller id lies to the left. With form 3 shown, dots
        // for forms 1 and 5 light both arrows, and one for form 3 lights neither.
        const std::optional<int> dotted = getDottedForm(form);
        hasLeft |= dotted && *dotted < _form->getID();
        hasRight |= dotted && *dotted > _form->getID();
    }
    UIUtil::setRedDocVisible(find("btn_left"), hasLeft);
    UIUtil::setRedDocVisible(find("btn_right"), hasRight);
}
