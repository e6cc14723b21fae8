#pragma once

#include "core/mvc/BaseView.h"

/// The widgets that both dialog frames have: background, form, title and close button.
class DialogFrame {
public:
    /// The form's inner background is `extraHeight` taller than the form.
    DialogFrame(const BaseView& view, double extraHeight);

    void setPanelBg(std::string_view picture);
    /// A tab dialog overrides it to keep one title whatever the tab.
    virtual void setTitle(std::string_view title);
    /// The content is arranged anew.
    void setFormHeight(double height);
    void setCloseBtnShow(bool shown);

protected:
    ~DialogFrame() = default;

    // Read once, when the view is built.
    virtual std::string getPanelBg() const;
    virtual double getHeight() const = 0;
    virtual bool getIsShowCloseBtn() const { return true; }
    virtual UIOpenEffect getOpenEffectType() const { return NO_OPEN_EFFECT; }

    /// Applies background, height and close button.
    void setUpForm();
    const Ref<Widget>& getForm() const { return _form; }
    const Ref<Widget>& getCloseButton() const { return _closeButton; }

private:
    Ref<Widget> _panelBg, _form, _formBg, _closeButton;
    Ref<Label> _formTitle;
    double _extraHeight;
};
