/*
 * Lends out engine nodes from one pool for each of five classes. Cleaning is split in two: the
 * content, parent and children go when a node is freed, while colour, alpha and anchor are set
 * when it is handed out. The node's exact class decides which pool takes it back. A borrower frees
 * a node once for each hand-out, as a second free would lend it to two borrowers.
 */
#include "core/pool/NodePoolUtil.h"

#include <map>

#include "base/Log.h"
#include "base/Text.h"
#include "core/Config.h"
#include "platform/device/FileUtils.h"
#include "platform/engine/TextNode.h"
#include "platform/engine/animation/FrameSprite.h"

namespace {

// NineSlice nodes are not traced, so the statistics leave them out.
constexpr std::pair<NodeType, std::string_view> kTracedPools[] = {{NodeType::Node, "node"},
                                                                  {NodeType::Sprite, "sprite"},
                                                                  {NodeType::Animation, "animation"},
                                                                  {NodeType::Label, "labels"}};

void clearContent(Node&) {}

void clearContent(Sprite& sprite) {
    sprite.setSpriteFrame({});
}

void clearContent(NineSlice& sprite) {
    sprite.setSpriteFrame({});
    sprite.setInsets({});
}

void clearContent(FrameSprite& sprite) {
    sprite.clearAnimations();
}

void clearContent(TextNode& label) {
    label.setText({});
    label.setStyle({});
    label.setDimensions({});
    label.setAlignment(TextAlign::Left);
}

// T picks the overload of clearContent at compile time. The cast holds because NodePoolUtil::free
// sorts nodes by exact class before they reach a pool.
template <class T>
CollectPool<Node> makePool() {
    const auto reset = [](Node& node) {
        node.removeFromParent();
        node.destroyChildren();
        NodePoolUtil::resetNode(node);
        node.setContentSize({});
        clearContent(static_cast<T&>(node));
    };
    return {[] { return make<T>(); }, [](Node& node) { node.destroy(); }, reset};
}

// typeid compares the exact class, so an instance of an unlisted class derived from Sprite matches
// nothing here and is destroyed rather than pooled.
std::optional<NodeType> poolTypeOf(const Node& node) {
    if (typeid(node) == typeid(Node)) return NodeType::Node;
    if (typeid(node) == typeid(Sprite)) return NodeType::Sprite;
    if (typeid(node) == typeid(FrameSprite)) return NodeType::Animation;
    if (typeid(node) == typeid(TextNode)) return NodeType::Label;
    if (typeid(node) == typeid(NineSlice)) return NodeType::Sprite9;
    return std::nullopt;
}

}  // namespace

// The pools stand in the order of NodeType, for getPool takes the value less one: Label is 4 and
// finds index 3, the TextNode pool.
NodePoolUtil::NodePoolUtil()
    : _pools{makePool<Node>(), makePool<Sprite>(), makePool<FrameSprite>(), makePool<TextNode>(),
             makePool<NineSlice>()} {
    if (OpenNodesDebug && Config::get().Debug) enableStatistics();
}

template <class T>
Ref<T> NodePoolUtil::alloc(NodeType type) {
    // The search ends at the latest when the free list is empty, for then the pool makes a new
    // node.
    Ref<Node> node = getPool(type).create();
    while (node->isDestroyed()) node = getPool(type).create();  // by a borrower who held on to it
    resetNodeAtCreate(*node);
    return std::static_pointer_cast<T>(node.shared());
}

Ref<Node> NodePoolUtil::allocNode() {
    return alloc<Node>(NodeType::Node);
}

Ref<Sprite> NodePoolUtil::allocSprite() {
    return alloc<Sprite>(NodeType::Sprite);
}

Ref<NineSlice> NodePoolUtil::allocSprite9() {
    return alloc<NineSlice>(NodeType::Sprite9);
}

Ref<FrameSprite> NodePoolUtil::allocAnimation() {
    return alloc<FrameSprite>(NodeType::Animation);
}

Ref<TextNode> NodePoolUtil::allocLabel() {
    return alloc<TextNode>(NodeType::Label);
}

void NodePoolUtil::free(const Ref<Node>& node) {
    // Nodes that clear destroyed while on loan may still be freed by their borrowers; they stop
    // here.
    if (!node || node->isDestroyed()) return;
    if (const std::optional<NodeType> type = poolTypeOf(*node))
        getPool(*type).free(node);
    else
        node->destroy();
}

void NodePoolUtil::clear() {
    for (CollectPool<Node>& pool : _pools) pool.clear();
}

void NodePoolUtil::purge() {
    for (CollectPool<Node>& pool : _pools) pool.purge();
}

void NodePoolUtil::resetNode(Node& node) {
    node.stopAllActions();
    node.setEffect();
    node.setBlendMode(BlendMode::Alpha);
    node.setName({});
    node.setTag(Node::kNoTag);
    node.setScale(1);
    node.setRotation(0);
    node.setRotationY(0);
    node.setPosition({});
    node.setFlippedX(false);
    node.setFlippedY(false);
    node.setCascadeColor(false);
    node.setClipsToBounds(false);
    node.setVisible(true);
    node.setZOrder(0);
}

// Sets what resetNode leaves out, namely colour, alpha and anchor, and repeats scale and
// visibility.
void NodePoolUtil::resetNodeAtCreate(Node& node) {
    node.setColor({});
    node.setAlpha(1);
    node.setScale(1);
    node.setAnchorPoint(0.5, 0.5);
    node.setVisible(true);
}

// Nodes handed out before this have an empty trace until they are lent again.
void NodePoolUtil::enableStatistics() {
    _statistics = true;
    for (const auto& [type, name] : kTracedPools) getPool(type).setTrace(true);
}

void NodePoolUtil::outputPoolNode(const std::filesystem::path& file) {
    if (!_statistics) return;
    std::string text = "type, trace, count\n";
    for (const auto& [type, name] : kTracedPools) {
        std::map<std::string, int> counts;
        // Line breaks and commas would split a trace over several rows or columns. Free nodes
        // count too, under the place that last took them.
        for (const std::string& trace : getPool(type).getTraces())
            ++counts[trace.empty() ? "Unknown" : replaceAll(replaceAll(trace, "\n", " "), ",", ";")];
        for (const auto& [trace, count] : counts) text += fmt::format("{}, {}, {}\n", name, trace, count);
    }
    if (!writeFile(std::filesystem::absolute(file), text)) logError("can't open file:{}", file.string());
}
