#pragma once

#include "core/mvc/BaseView.h"
#include "package/bag/BagScreens.h"
#include "package/common/GetBackView.h"

/// The first step of a bulk sale: which qualities to sell. It stays open until the server's preview closes it.
class BulkSaleChoiceView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/holyequip_sell_choose.ui";
    using BaseView::BaseView;

protected:
    struct Form {
        TextId title, explanation, okLabel;
        int lowest = 1, highest = 0;
        /// Of a quality. Without it, its name.
        std::string (*label)(int quality) = nullptr;
    };

    /// Ticks the lowest quality.
    void showForm(const Form& form);
    virtual void requestPreview(const std::vector<int>& qualities) = 0;

private:
    void bindAllEvents() override;

    std::set<int> _chosen;
};

/// The second step: what the sale would return, and the last word.
class BulkSalePreviewView : public GetBackView {
public:
    using GetBackView::GetBackView;

protected:
    /// The message takes the number of items.
    void showPreview(const SellPreviewArgs& args, TextId title, TextId message);
    virtual void requestSale(const std::vector<int>& qualities) = 0;

private:
    void onOk() override;

    std::vector<int> _qualities;
};

class GemSellView : public BulkSaleChoiceView {
public:
    using BulkSaleChoiceView::BulkSaleChoiceView;
    void active();

private:
    void requestPreview(const std::vector<int>& qualities) override;
};

class GemSellPreview : public BulkSalePreviewView {
public:
    using BulkSalePreviewView::BulkSalePreviewView;
    void active(const SellPreviewArgs& args);

private:
    void requestSale(const std::vector<int>& qualities) override;
};

class DragonBallSellView : public BulkSaleChoiceView {
public:
    using BulkSaleChoiceView::BulkSaleChoiceView;
    void active();

private:
    void requestPreview(const std::vector<int>& qualities) override;
};

class DragonBallSellPreview : public BulkSalePreviewView {
public:
    using BulkSalePreviewView::BulkSalePreviewView;
    void active(const SellPreviewArgs& args);

private:
    void requestSale(const std::vector<int>& qualities) override;
};
