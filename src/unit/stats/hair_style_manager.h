// HairStyleManager: every hair, by the id that records keep.
#pragma once
#include "engine/engine.h"

struct HairStyle2 {
    std::string ID;
    Sprite MySprite;
    Sprite MySprite_Alt_OnUpper, MySprite_Alt_OnLower;   // what a helmet leaves of it when it hides the upper or the lower part
};

class HairStyleManager : public Behaviour {
public:
    static inline Ref<HairStyleManager> instance;

    void onStart() override;
    Sprite QueryThisHairStyle(const std::string& id);
    const HairStyle2* FindStyle(const std::string& id) const;   // with its sprites under a helmet
    void UpdateHairStyleManager();                              // for whoever adds hairs: makes the styles that are missing

    std::vector<Sprite> HairSprites;                            // what a random roll may choose
    std::vector<Sprite> Male_Exclusive_HairStyle;
    std::vector<HairStyle2> HairStyleList;
    std::map<std::string, HairStyle2> HairStyle_Dictionary;     // the list by id, made at the start
};
