/*
 * Steps through a story chapter. getLine looks up the line at index _line, showLine draws it as
 * speech or as option buttons, and advance completes the typing, moves the index or closes the
 * screen past the end. With auto-play on, the end of typing schedules the next step. A choice
 * stops auto-play and runs through choose, flyLights and endChoice, where two animations must both
 * end before the story moves. The review screen lists the lines already played from the same
 * table.
 */
#include "package/beauty/view/BeautyDialogView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/Utility.h"
#include "package/beauty/BeautyController.h"
#include "package/beauty/BeautyEvents.h"
#include "package/beauty/BeautyTables.h"
#include "package/beauty/model/BeautyDefine.h"
#include "package/beauty/model/BeautyModel.h"
#include "package/beauty/view/TypedText.h"
#include "package/chat/ChatController.h"
#include "package/common/Figures.h"
#include "package/hero/HeroTables.h"
#include "package/tips/TipsController.h"
#include "platform/qx/ListBox.h"

namespace {

constexpr TextId kIntimacy{606264}, kNothingWritten{11011}, kReviewedLine{606266};
constexpr ParamId<int> kMessageLength{394};

constexpr auto kAutoOn = "beauty_story_1032.png", kAutoOff = "beauty_story_1019.png";
constexpr auto kBarrageOn = "beauty_story_1017.png", kBarrageOff = "beauty_story_1016.png";
constexpr auto kChosen = "E55022_QM", kCloser = "E55023_QM";

/// The speaker's places lie in the design's width: left, middle and right.
constexpr double kDesignWidth = 720;
constexpr int kMiddle = 2;
constexpr double kReadingTime = 1.5, kFlightTime = 1;
constexpr int kLights = 4, kLightOrder = 200, kCloserOrder = 100;

BeautyController& beauties() {
    return BeautyController::get();
}

bool isChoice(const BeautyDialogCfg& line) {
    return line.type == BeautyDialogCfg::kChoice;
}

}  // namespace

void BeautyDialogView::bindAllEvents() {
    const auto goOn = [this] {
        // While auto-play runs, these taps do nothing, so the timer alone sets the pace until the
        // player switches it off.
        if (!_isAutoPlaying) advance();
    };
    onClick("wt_touch", goOn);
    onClick("btn_next", goOn);
    onClick("btn_auto", &BeautyDialogView::toggleAutoPlay);
    onClick("btn_review", [this] { beauties().openReviewView(_args.storyId, _line); });
    onClick("btn_option1", [this] { choose(0); });
    onClick("btn_option2", [this] { choose(1); });

    onClick("btn_barrage", [this] {
        BeautyModel& model = beauties().getModel();
        model.setIsShowBarrage(!model.getIsShowBarrage());
        showBarrage();
    });
    onClick("btn_send", &BeautyDialogView::send);
    bindEvent(_input, WidgetEvent::TextChanged, [this] {
        const int most = ConfigManager::getSystemParam(kMessageLength);
        // Only a text over the limit is written back, so ordinary typing leaves the field
        // untouched.
        if (utility::GetStringWordNum(_input->getText()) > most)
            _input->setText(utility::GetMaxLenStrWithDot(_input->getText(), most));
    });
}

void BeautyDialogView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::BEAUTY_STORY_STATE_UPDATE, &BeautyDialogView::showIntimacy);
}

void BeautyDialogView::active(const BeautyDialogArgs& args) {
    // All state of an earlier chapter is reset before anything is drawn, because showLine finds
    // its line through _args and _line, and the end of typing reads the auto-play flag.
    _args = args;
    _line = 0;
    _choiceSteps = 0;
    setAutoPlaying(false);
    showLine();
    showIntimacy();
    showBarrage();
}

void BeautyDialogView::deactive() {
    clearFigure();
    stopTyping(*_text);
}

const BeautyDialogCfg* BeautyDialogView::getLine() const {
    const auto chapter = ConfigManager::getBeautyStoryCfg(_args.storyId);
    return chapter ? tryAt(chapter->dialogs, _line) : nullptr;
}

void BeautyDialogView::showLine() {
    // The last speaker's figure goes first, so that it stands neither behind the next speaker nor
    // over a choice.
    clearFigure();
    const BeautyDialogCfg* line = getLine();
    if (!line) return;
    find("img_bg")->setPicture(line->bg);
    find("wt_speech")->setVisible(!isChoice(*line));
    find("wt_choice")->setVisible(isChoice(*line));
    find("btn_review")->setVisible(!_args.isReviewed && _line > 0);
    if (isChoice(*line)) {
        // Only the player can answer. Auto-play stays off after the choice until he switches it on
        // again.
        setAutoPlaying(false);
        for (int index = 0; const Ref<Button>& button : findNumbered<Button>("btn_option"))
            button->setText(lang(at(line->options, index++).option_content));
        return;
    }
    showSpeaker(*line);
    typeText(_text, lang(line->dialog_content), whileAlive([this] { onTyped(); }));
}

void BeautyDialogView::showSpeaker(const BeautyDialogCfg& line) {
    using enum BeautyDialogCfg::Speaker;
    const Ref<Widget> speaker = find("wt_speaker"), bust = find("img_bust");
    switch (line.npc_type) {
        case Hero: bust->setPicture(PathUtil::getHeroBustPath(line.npc_id)); break;
        case Beauty:
            // A beauty stands as an animated figure in wt_figure, so the still bust of the line
            // before has to go.
            bust->setPicture("");
            if (const auto beauty = ConfigManager::getBeautyCfg(line.npc_id))
                _figure = addSpineToNode(*find("wt_figure"), beauty->model);
            break;
        // Id 0 means a speaker without a portrait, and the bust is emptied.
        case Npc: bust->setPicture(line.npc_id == 0 ? "" : PathUtil::getNpcBustPath(line.npc_id)); break;
        case KnownHero:
            if (ConfigManager::getHeroConfig(line.npc_id)) bust->setPicture(PathUtil::getHeroBustPath(line.npc_id));
            break;
    }
    // The name plate goes with the speaker.
    const double room = kDesignWidth - speaker->getWidth();
    // The places 1, 2 and 3 spread around the parent's centre. A speaker 320 wide leaves a room of
    // 400, so place 1 lies 200 to the left, (1 - 2) * 400 / 2, place 2 on the centre and place 3
    // lies 200 to the right.
    speaker->setPositionX(speaker->getParentWidget()->getWidth() / 2 + (line.npc_pos - kMiddle) * room / 2);
    find("wt_portrait")->setScaleX(line.is_flip ? -1 : 1);
    find("lab_name")->setVisible(static_cast<bool>(line.npc_name));
    if (line.npc_name) find<Label>("lab_name")->setText(lang(line.npc_name));
}

void BeautyDialogView::clearFigure() {
    // The member is emptied before the figure is destroyed, so a further call, such as deactive
    // after showLine, finds nothing left to destroy.
    if (_figure) std::exchange(_figure, nullptr)->destroy();
}

// Keeps auto-play going: after the reading time advance shows the next line, whose typing ends
// here again.
void BeautyDialogView::onTyped() {
    if (!_isAutoPlaying) return;
    delayCallback(kReadingTime, [this] {
        // The player may have gone on by hand. Only he answers, and a line still being typed will go on by itself.
        const BeautyDialogCfg* line = getLine();
        if (line && !isChoice(*line) && !(_isAutoPlaying && isTyping(*_text))) advance();
    });
}

void BeautyDialogView::advance() {
    if (isTyping(*_text)) {
        stopTyping(*_text);
        // While text is being typed, _line has not moved since showLine found the line, so getLine
        // is not null here.
        return _text->setText(lang(getLine()->dialog_content));
    }
    ++_line;
    getLine() ? showLine() : close();
}

void BeautyDialogView::setAutoPlaying(bool isOn) {
    _isAutoPlaying = isOn;
    find("btn_auto")->setPicture(isOn ? kAutoOn : kAutoOff);
}

void BeautyDialogView::toggleAutoPlay() {
    setAutoPlaying(!_isAutoPlaying);
    // Switched on during typing, auto-play waits, since onTyped will take over. On a finished line
    // no end of typing is due any more, so it must step at once.
    if (!_isAutoPlaying || !isTyping(*_text)) advance();
}

void BeautyDialogView::choose(int option) {
    const BeautyDialogCfg* line = getLine();
    // A count above 0 means that an answer is already being played, and a second tap is dropped.
    if (!line || !isChoice(*line) || _choiceSteps > 0) return;
    // A chapter that is past NotGet only leads on: no animation plays, and no intimacy or state is
    // sent again.
    if (beauties().getModel().getBeautyStoryState(_args.storyId) != ITEM_AWARD_STATE::NotGet) return advance();

    // One step is for the flying lights, the other for the closing animation over the intimacy. It
    // is set before the first delay, because it also blocks further taps.
    _choiceSteps = 2;
    const Ref<Widget> button = findNumbered("btn_option")[option];
    delayCallback(playSpineOnce(*button, kChosen)->getDuration(),
                  [this, button, option] { flyLights(*button, option); });
}

void BeautyDialogView::flyLights(const Widget& button, int option) {
    // The lights are a copy, so the layout's own set stays unmoved for a later choice. The copy is
    // destroyed when the flight ends.
    const Ref<Widget> intimacy = find("wt_intimacy"), lights = find("wt_lights")->clone();
    getRoot()->addChild(lights, kLightOrder);
    lights->setVisible(true);
    lights->setScreenPosition(button.getScreenRect().center());
    const Rect goal = intimacy->getScreenRect();
    // The target is converted only after the copy has its parent and position, since it is
    // expressed in the copy's own space. A goal at 100, 40 that is 80 wide and 60 high gives the
    // screen point 140, 55.
    const Vec2 target = lights->convertToNodeSpace({goal.x + goal.width / 2, goal.y + goal.height / 4});
    for (int index = 1; index <= kLights; ++index)
        lights->find(fmt::format("img_light{}", index))->runAction(act::moveTo(kFlightTime, target));
    delayCallback(kFlightTime, [this, lights, option] {
        lights->destroy();
        beauties().reqSetBeautyStoryIntimacy(_args.storyId, at(getLine()->options, option).total_intimacy);
        beauties().reqSetBeautyStoryState(_args.storyId);
        endChoice();
    });

    const auto closer = SpineAnimationRo::create(kCloser, {.autoDestroy = true});
    closer->setParent(*intimacy, kCloserOrder);
    closer->setPosition(intimacy->getWidth() * 0.5, intimacy->getHeight() * 0.18);
    delayCallback(closer->getDuration(), &BeautyDialogView::endChoice);
}

void BeautyDialogView::endChoice() {
    // The later of the two animations takes the count from 1 to 0 and moves the story on,
    // whichever that is.
    if (--_choiceSteps == 0) advance();
}

void BeautyDialogView::showIntimacy() {
    const BeautyModel& model = beauties().getModel();
    find("img_head")->setPicture(BeautyDefine::getHeadURL(ConfigManager::getSystemParam(BeautyDefine::kStoryBeauty)));
    find<Label>("lab_intimacy")->setText(lang(kIntimacy, model.getIntimacy(), model.getMaxIntimacy()));
}

void BeautyDialogView::showBarrage() {
    const bool isShown = beauties().getModel().getIsShowBarrage();
    find("btn_barrage")->setPicture(isShown ? kBarrageOn : kBarrageOff);
    isShown ? beauties().openBarrageView(refOf(*this)) : beauties().closeBarrageView();
}

void BeautyDialogView::send() {
    if (_input->getText().empty()) return TipsController::get().showTips(kNothingWritten);
    ChatController::get().reqSendChatInfo(ChatDefine::channelID::Beauty, _input->getText());
    _input->setText("");
}

void BeautyReviewView::active(const BeautyReviewArgs& args) {
    std::vector<BeautyDialogCfg> lines = ConfigManager::getBeautyStoryCfg(args.storyId)->dialogs;
    lines.resize(std::min<std::size_t>(lines.size(), args.lineCount));
    std::erase_if(lines, &isChoice);  // has no words of its own
    find<ListBox>("lb_lines")->setItems(lines, [](Widget& row, const BeautyDialogCfg& line) {
        const std::string text = lang(line.dialog_content);
        row.find<RichLabel>("rlab_line")
            ->setText(line.npc_name ? lang(kReviewedLine, lang(line.npc_name), text) : text);
    });
}
