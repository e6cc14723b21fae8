/*
 * Shows the lines of a talk step beside the figure who speaks them. active lets showSpeaker set
 * the figure and return the name, then passes both name and lines to the SpokenLines part. When
 * that part reaches its end it calls finish, which closes the view unless another dialogue
 * follows, and runs the step's callback.
 */
#include "package/guide/view/DaramView.h"

#include "core/mvc/ViewKit.h"
#include "package/beauty/BeautyTables.h"
#include "package/guide/model/GuideModel.h"
#include "package/guide/view/GuideTalkView.h"
#include "package/hero/HeroTables.h"
#include "package/hero/model/vo/HeroVo.h"

namespace {

// The table stores these as the first number of npc, so their order must not change. {2, 7} is the
// hero with id 7, and {3, 104} a hero who fits guide 104.
enum class Speaker { Lord = 0, Npc, Hero, FeatureHero, Beauty };

constexpr TextId kAdviser{19501};
constexpr auto kAdviserPicture = "setnamenpc.png";
constexpr auto kHighlight = "#b23324";
constexpr Vec2 kBeautyPlace{150, 0};
constexpr double kBeautyScale = 0.8;

}  // namespace

void DaramView::active(const GuideLinesArgs& args) {
    // Must be stored first, as showSpeaker reads the step from it.
    _args = args;
    _lines->show({.speaker = showSpeaker(),
                  .lines = mapped(args.step->canBreak, [](int id) { return TextId{id}; }),
                  .highlight = kHighlight,
                  .onEnd = whileAlive([this] { finish(); })});
}

void DaramView::deactive() {
    // The view creates this animation itself and so destroys it too; the member is null
    // afterwards, and a second call does nothing.
    if (_beauty) std::exchange(_beauty, nullptr)->destroy();
}

std::string DaramView::showSpeaker() {
    const GuideStepCfg& step = *_args.step;
    const int id = atOr(step.npc, 1, 0);
    const auto show = [this](const std::string& picture, std::string name) {
        _lines->getFigure()->setPicture(picture);
        return name;
    };
    const auto showHero = [&](int tid) {
        const auto hero = ConfigManager::getHeroConfig(tid);
        return hero ? show(PathUtil::getHeroBustPath(toText(tid)), hero->name) : lang(kAdviser);
    };
    if (step.npc.empty()) return show(kAdviserPicture, lang(kAdviser));

    switch (static_cast<Speaker>(step.npc[0])) {
        case Speaker::Lord: return show(GuideTalkView::getLordBust(), lang(step.npc_name));
        case Speaker::Npc: return show(PathUtil::getNpcBustPath(id), lang(step.npc_name));
        case Speaker::Hero: return showHero(id);
        case Speaker::FeatureHero: {
            const Ref<HeroVo> hero = GuideModel::findHeroFor(static_cast<GuideId>(id));
            return showHero(hero ? hero->getTid() : 0);
        }
        case Speaker::Beauty:
            if (const auto beauty = ConfigManager::getBeautyCfg(id)) {
                _beauty = SpineAnimationRo::create(beauty->model);
                _beauty->setParent(_lines->getFigure());
                _beauty->setPosition(kBeautyPlace);
                _beauty->setScale(kBeautyScale);
                return show("", lang(step.npc_name));
            }
            break;
    }
    // Reached by a speaker kind outside the list, or by a beauty without a row.
    return lang(kAdviser);
}

void DaramView::finish() {
    // Emptied before it is run, so that the callback runs only once for each talk.
    const Callback<> onDone = std::exchange(_args.onDone, nullptr);
    // Closing comes before the callback, so that it cannot hit a screen which the callback opens.
    if (!_args.step->next_step_is_dialog) close();
    if (onDone) onDone();
}
