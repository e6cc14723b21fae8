#pragma once

#include "core/renderobject/SpineAnimationRo.h"
#include "package/artifact/ArtifactScreens.h"
#include "package/common/NewLookView.h"

struct ArtifactMagicCfg;

/// An item that grants a magic form: the form, what it gives, and the way to use the item.
class ArtifactMagicTipsView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/ArtifactMagicTipsView.ui";
    using BaseView::BaseView;
    void active(const ArtifactMagicTipsArgs& args);

private:
    void bindAllEvents() override;
    void deactive() override;

    void use();
    /// What the player is asked first, if the item is worth less than it seems.
    std::optional<std::string> getQuestion(const ArtifactMagicCfg& form) const;

    ArtifactMagicTipsArgs _args;
    Ref<SpineAnimationRo> _figure;
};

/// Celebrates a new magic form.
class ArtifactMagicAwardView : public NewLookView {
public:
    using NewLookView::NewLookView;
    void active(int magicId);

private:
    void deactive() override;
    void share(ChatDefine::channelID channel) override;

    int _itemTid = 0;
    Ref<SpineAnimationRo> _figure;
};
