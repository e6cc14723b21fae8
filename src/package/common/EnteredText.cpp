#include "package/common/EnteredText.h"

#include "base/Text.h"

std::string removeWhiteSpace(std::string text) {
    // The last two come from pasted texts and from Chinese input methods.
    for (const auto blank : {" ", "\t", "\n", "\v", "\f", "\r", "\u00a0", "\u3000"}) text = replaceAll(text, blank, "");
    return text;
}
