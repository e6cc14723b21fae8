#pragma once

#include "core/mvc/BaseView.h"
#include "package/battle/BattleResult.h"
#include "package/common/LayeredEffects.h"
#include "platform/qx/Label.h"

struct ResultAward {
    ServerItem item;
    /// Carries the first-pass mark.
    bool isFirstPass = false;
};

struct ResultAwardOptions {
    /// A tap on an award opens its tip.
    bool showsTips = false;
    bool showsNames = true;
};

/// The picture behind a victory or a defeat, for "img_ground" of a screen that follows either.
constexpr std::string_view resultGround(bool isWon) {
    return isWon ? "ui/common/result.png" : "ui/common/defeat.png";
}

/// The base of the screens that follow a fight: a title effect, the awards, a button that closes, one that opens the
/// damage statistics, and a countdown. A layout includes "ui/resultPopup.ui" around what else it shows; children with
/// `slot="buttons"` stand beside the close button. A screen that a tap on its background closes says
/// `confirm="false" hint="#17653"` instead. A layout of another shape has widgets of the same names.
class ResultPopup : public BaseView {
public:
    using BaseView::BaseView;

protected:
    /// Call it first in `active`. It plays the title; without a record there are no statistics to open.
    void showResult(const BattleResult& result, const std::string& titleEffect = "E10001_QM",
                    Vec2 titlePosition = {200, 68});
    /// In its place, for a screen without a title effect.
    void setResult(const BattleResult& result) { _result = result; }
    void showResultAwards(std::vector<ResultAward> awards, const ResultAwardOptions& options = {});
    /// The result's items, none of them marked.
    std::vector<ResultAward> getPlainAwards() const;
    /// The screen closes after that time. `notice`, if given, stands in place of the count and hides the statistics.
    void closeAfter(int seconds, std::optional<std::string> notice = {});
    virtual void onHarmClickHandler();
    /// Runs a step that leads back to the mode, uncovers the place that it has opened, and closes this screen. What
    /// else the player has yet to read stays, such as a level-up.
    void leadBack(const std::function<void()>& step);

    /// Empty while the screen is closed.
    const BattleResult& getResult() const { return _result; }

    void bindFrameEvents() override;
    void setUpFrame() override;
    void deactiveFrame() override;

private:
    BattleResult _result;
    EffectLayers _title;
    Ref<Label> _countdown = findOptional<Label>("lbl_cd");
    Ref<Widget> _harmButton = find("btn_harm");
};
