#pragma once

#include "platform/qx/Fwd.h"

/// A card made of sections, such as the tip of a skill: each section is a copy of a template of its column. The column
/// is the scroll view of "ui/tipCard.ui", which has `addText` and `addLine`, or one in a layout of its own.
///
///     _card.clear();
///     _card.add("item_title")->find<Label>("lab_name")->setText(skill.getName());
///     _card.addText(skill.getDes());
///     _card.fit();
class TipCard {
public:
    explicit TipCard(Ref<ScrollView> column) : _column(std::move(column)) {}

    void clear();
    Ref<Widget> add(std::string_view section);
    /// Rich text.
    Ref<RichLabel> addText(std::string_view text);
    void addLine();

    /// Makes the column, and the panels around it, as tall as the sections. Beyond `mostHeight` it scrolls.
    void fit(double mostHeight = 900) const;

private:
    Ref<ScrollView> _column;
    std::vector<Ref<Widget>> _sections;
};
