/*
 * Shows a text with counts and memory figures in the running scene and refreshes it on a timer.
 * `readout` builds the text from the director, the live counts, the texture store and the device.
 */
#include "core/debug/MemoryReadout.h"

#include "core/Config.h"
#include "core/timer/Timer.h"
#include "platform/device/Device.h"
#include "platform/engine/Director.h"
#include "platform/engine/LiveCounts.h"
#include "platform/engine/TextNode.h"
#include "platform/engine/TextureStore.h"

namespace {

constexpr double kRefreshSeconds = 2, kMebibyte = 1 << 20;

std::string readout() {
    const Director& director = Director::get();
    const LiveCounts& live = LiveCounts::get();
    // In each pair, the director's or scene's own count comes first and the live count second.
    return fmt::format("action:{}|{}\nnode:{}|{}\ngmen:{:.3f}\nmem:{:.3f}", director.countRunningActions(),
                       live.actions(), director.getRunningScene()->countNodes(), live.nodes(),
                       TextureStore::get().getMemoryBytes() / kMebibyte, device::getUsedMemory() / 1024.0 / 1000);
}

}  // namespace

void showMemoryReadout() {
    const auto label = make<TextNode>(readout());
    label->setName("memory");
    label->setFontSize(22);
    label->setTextColor({237, 47, 45});
    label->setAnchorPoint(1, 0);
    label->setPosition(Config::designSize.width, 0);
    Director::get().getRunningScene()->addChild(label, 9'999'999);
    // The callback holds a plain pointer, so it does not keep the label alive; `whileAlive` ties
    // the callback to the label's lifetime.
    schedule(label, label->whileAlive([text = label.get()] { text->setText(readout()); }), kRefreshSeconds);
}
