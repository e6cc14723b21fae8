/*
 * Builds the node tree of the run, a scene node with one root layer, and turns the Back key into a
 * question to the player.
 */
#include "core/GameScene.h"

#include "core/GameHooks.h"
#include "platform/engine/Director.h"

void GameScene::start() {
    Director& director = Director::get();
    _sceneNode = make<Node>();
    _rootLayer = make<Node>();
    _rootLayer->setAnchorPoint(0, 0);
    _sceneNode->addChild(_rootLayer);
    director.runScene(_sceneNode);

    director.input().keys.listen(whileAlive([](const KeyEvent& event) {
        // Acts on the release, so holding the key down does not ask repeatedly.
        const bool isBack = !event.pressed && (event.key == KeyCode::Escape || event.key == KeyCode::Back);
        if (isBack) GameHooks::get().askToQuit();
        return isBack;
    }));
}

void GameScene::openFpsCurve() {
    Director::get().setDisplayFrameCurve(true);
}

void GameScene::closeFpsCurve() {
    Director::get().setDisplayFrameCurve(false);
}
