#include "package/dup/StarConditions.h"

#include "core/config/Lang.h"
#include "package/formation/model/FormationDefine.h"

namespace {
/// The first of the texts, which follow in the order of the kinds.
constexpr TextId kFirstText{33011};
}  // namespace

std::string StarCondition::getText() const {
    if (type == None) return "";
    const TextId text{kFirstText.value + type - 1};
    if (type == LineUp) return lang(text, FormationDefine::getFormationName(num));
    return lang(text, type == HealthLeft ? num / 100 : num);
}
