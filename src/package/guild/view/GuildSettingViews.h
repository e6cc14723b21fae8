/*
 * Lays out four dialogs on top of GuildDialog: one for the join terms, one for a new name and two
 * that send a typed text. The last two share GuildTextView, which owns the edit box and leaves to
 * its subclasses the tip for an empty text and the request that carries it.
 */
#pragma once

#include "package/guild/GuildScreens.h"
#include "package/guild/view/GuildDialog.h"
#include "package/guild/view/GuildTerms.h"
#include "platform/qx/EditBox.h"

struct SC_GUILD_SETTING;

// What the officers change. The new values come back as those of the player.

/// Who can join.
class GuildSettingView : public GuildDialog {
public:
    static constexpr auto UI_FILENAME = "ui/guildSetting.ui";
    using GuildDialog::GuildDialog;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void onSettings(const SC_GUILD_SETTING& settings);

    // Initialised after the base constructor has run, so find can already be called here, and
    // wt_terms has to be in the layout by then. The part itself holds the mode and level on show.
    Ref<GuildTerms> _terms = makePart<GuildTerms>(find("wt_terms"));
};

class GuildChangeNameView : public GuildDialog {
public:
    static constexpr auto UI_FILENAME = "ui/guildChangeName.ui";
    using GuildDialog::GuildDialog;
    void active();

private:
    void bindAllEvents() override;
    void rename();

    Ref<EditBox> _name = find<EditBox>("hedit_name");
};

/// A text for the guild, which takes one request.
class GuildTextView : public GuildDialog {
public:
    using GuildDialog::GuildDialog;
    // Empties the box on opening, so that no earlier text is sent by mistake.
    void active() { _text->setText(""); }

protected:
    virtual TextId getEmptyTip() const = 0;
    virtual void send(const std::string& text) = 0;

    void bindFrameEvents() override;

private:
    Ref<EditBox> _text = find<EditBox>("hedit_text");
};

class GuilChangedSignView : public GuildTextView {
public:
    static constexpr auto UI_FILENAME = "ui/guilChangedSign.ui";
    using GuildTextView::GuildTextView;

private:
    TextId getEmptyTip() const override { return TextId{162}; }
    void send(const std::string& text) override;
};

class GuildMailView : public GuildTextView {
public:
    static constexpr auto UI_FILENAME = "ui/guildMail.ui";
    using GuildTextView::GuildTextView;

private:
    TextId getEmptyTip() const override { return TextId{851}; }
    void send(const std::string& text) override;
};
