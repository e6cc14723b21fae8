#include "package/guide/view/DaramView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/ScreenAdapter.h"
#include "package/beauty/BeautyTables.h"
#include "package/guide/model/GuideModel.h"
#include "package/guide/view/GuideTalkView.h"
#include "package/hero/HeroTables.h"
#include "package/hero/model/vo/HeroVo.h"

namespace {

enum class Speaker { Lord = 0, Npc, Hero, FeatureHero, Beauty };

constexpr TextId kAdviser{19501};
constexpr auto kAdviserPicture = "setnamenpc.png";
constexpr auto kHighlight = "#b23324";
constexpr double kLineTime = 12, kSlideTime = 0.2;
constexpr double kBoxGap = 10, kStackLift = 30;
constexpr Vec2 kBeautyPlace{150, 0};
constexpr double kBeautyScale = 0.8;

}  // namespace

void DaramView::bindAllEvents() {
    onClick(getRoot(), [this] { _boxes.size() < _args.step->canBreak.size() ? showNextLine() : finish(); });
}

void DaramView::setUp() {
    ScreenAdapter::get().scaleToWith(*find("wt_panel"));
}

void DaramView::active(const GuideLinesArgs& args) {
    _args = args;
    _boxes.clear();
    _stack->destroyChildren();
    _speaker = showSpeaker();
    showNextLine();
}

void DaramView::deactive() {
    if (_beauty) std::exchange(_beauty, nullptr)->destroy();
}

std::string DaramView::showSpeaker() {
    const GuideStepCfg& step = *_args.step;
    const int id = atOr(step.npc, 1, 0);
    const auto show = [this](const std::string& picture, std::string name) {
        _figure->setPicture(picture);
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
                _beauty->setParent(_figure);
                _beauty->setPosition(kBeautyPlace);
                _beauty->setScale(kBeautyScale);
                return show("", lang(step.npc_name));
            }
            break;
    }
    return lang(kAdviser);
}

void DaramView::showNextLine() {
    const std::vector<int>& lines = _args.step->canBreak;
    const Ref<Widget> added = _boxes.emplace_back(find(_boxes.empty() ? "wt_temp1" : "wt_temp2")->clone());
    added->setName(fmt::format("tempNode{}", _boxes.size()));
    added->setVisible(true);
    _stack->addChild(added);

    const double x = _stack->getWidth() / 2, top = _stack->getHeight();
    for (int i = 0; const Ref<Widget>& box : _boxes) {
        const double pitch = box->getHeight() + kBoxGap;
        const double startY = i == 0 ? top : top - i * pitch + kStackLift;
        const double restingY = i == 0 ? top - box->getHeight() / 2 : startY - pitch;
        box->find<Label>("lab_name")->setText(_speaker);
        box->find<Label>("rlab_info")->setText(lang(TextId{at(lines, std::ssize(_boxes) - ++i)}, kHighlight));
        box->stopAllActions();
        box->setPosition(x, box == added ? startY : restingY);
        if (box == added) box->runAction(act::moveTo(kSlideTime, {x, restingY}));
    }

    stopDelayCallback(_autoAdvance);
    _autoAdvance = _boxes.size() < lines.size() ? delayCallback(kLineTime, &DaramView::showNextLine)
                                                : delayCallback(2 * kLineTime, &DaramView::finish);
}

void DaramView::finish() {
    const Callback<> onDone = std::exchange(_args.onDone, nullptr);
    if (!_args.step->next_step_is_dialog) close();
    if (onDone) onDone();
}
