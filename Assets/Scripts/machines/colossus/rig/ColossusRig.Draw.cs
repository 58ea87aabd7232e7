using static Tarnwel.ColossusData;

namespace Tarnwel;

// The colossus's layers. The far legs and the deck lie behind the heroes; the posts, the hull and the near legs in front of them.
public partial class ColossusRig
{
    /// <summary>
    /// Sorting orders of the layers in front of the heroes, from the back to the front. GAUGES: those of the booster. RING, SIGN,
    /// SHUTTER: the dial that fills while riders hold a key to take their seats, the signs in it, and the lid over it. BOLT: the
    /// ray that the gun shoots. BEAM: the headlight's.
    /// </summary>
    const int ORDER_POST = 4820, ORDER_LIPS = 4821, ORDER_BODY = 4822, ORDER_GAUGES = 4823, ORDER_GUN = 4824,
        ORDER_BEACON = 4825, ORDER_NEAR_LEG = 4826, ORDER_RING = 4828, ORDER_SIGN = 4829, ORDER_SHUTTER = 4830, ORDER_BOLT = 4831,
        ORDER_BEAM = 4832;

    /// <summary>Seconds for which each of the lift's lamps is on.</summary>
    const float BLINK = 0.24f;

    /// <summary>Legs 0 and 1 are the near ones, 2 and 3 the far ones.</summary>
    readonly SpriteRenderer[] legs = new SpriteRenderer[Legs];

    /// <summary>The pieces of the posts on which the deck hangs: those of the first post from the top down, then the next post's.</summary>
    readonly SpriteRenderer[] stages = new SpriteRenderer[Posts.Length * Stages];

    /// <summary>The lift: its shaft, cable and deck, the deck's ramps (lips), two warning lamps (beacon). body: the hull.</summary>
    SpriteRenderer shaft, coil, deck, lips, body, beacon;
    Sprite[] deckF, lipsF, coilF, beaconF;

    /// <summary>Pixels by which the deck hangs below its place in the hull.</summary>
    float Lowered => Belly * drop;

    /// <param name="order">Sorting order of the rearmost layer, a far leg. The others behind the heroes follow it.</param>
    void MakeLayers(int order)
    {
        (legs[2], legs[3]) = (Layer("leg2", order), Layer("leg3", order + 1));
        (shaft, coil, deck) = (Layer("shaft", order + 2), Layer("coil", order + 3), Layer("deck", order + 4));
        var postF = Sheet("lift_post");
        for (int i = 0; i < stages.Length; i++)
        {
            stages[i] = Layer($"post{i / Stages}_{i % Stages}", ORDER_POST - i % Stages);
            stages[i].Sprite = Tex.Pick(postF, i % Stages);
        }
        (lips, body, beacon) = (Layer("lips", ORDER_LIPS), Layer("body", ORDER_BODY), Layer("beacon", ORDER_BEACON));
        (legs[0], legs[1]) = (Layer("leg0", ORDER_NEAR_LEG), Layer("leg1", ORDER_NEAR_LEG + 1));
        (body.Sprite, shaft.Sprite) = (Tex.One("colossus_body"), Tex.Pick(Sheet("shaft"), 0));
        (deckF, lipsF) = (Tex.Frames("colossus_lift_deck"), Tex.Frames("colossus_lift_lips"));
        (coilF, beaconF) = (Tex.Frames("colossus_lift_coil"), Tex.Frames("colossus_lift_beacon"));
    }

    SpriteRenderer Layer(string name, int order) => Object.AddSprite(name, World.LitMaterial, order);

    /// <summary>Adds a layer that needs no light. It is hidden at first.</summary>
    SpriteRenderer Glow(string name, int order) =>
        Object.AddSprite(name, World.UnlitMaterial, order, shown: false);

    void Draw()
    {
        Put(body, BodyLeft, dip + BodyBottom);
        Put(shaft, ShaftLeft, dip + ShaftBottom);
        DrawGun();
        DrawLegs();
        DrawLift();
        DrawPosts();
        DrawRing();
    }

    void DrawLegs()
    {
        for (int i = 0; i < Legs; i++) Put(legs[i], legLeft[i], 0);
    }

    void DrawLift()
    {
        const int DECK_AT_REST = 0, DECK_DOWN = 1, DECK_LEFT_LAMP = 4, DECK_RIGHT_LAMP = 2;
        int lamp = (int)(blinkT / BLINK) % 2;
        deck.Sprite = Tex.Pick(deckF, lift switch
        {
            Lift.Lowering or Lift.Raising => lamp == 0 ? DECK_LEFT_LAMP : DECK_RIGHT_LAMP,
            Lift.Down => DECK_DOWN,
            _ => DECK_AT_REST,
        });
        Put(deck, DeckLeft, DeckTop + DeckBottom);

        lips.Sprite = Tex.Pick(lipsF, Maths.RoundInt((lip - LipFrom) / (LipTo - LipFrom) * (LipFrames - 1)));
        Put(lips, LipsLeft, DeckTop + LipsBottom);

        // The cable is a pixel long in frame 0, and a pixel longer in each one after it.
        coil.Sprite = Tex.Pick(coilF, Maths.RoundInt(Lowered - 1));
        Put(coil, CoilLeft, dip + CoilTop - (coil.Sprite?.Rect.H ?? 0));

        (beacon.Enabled, beacon.Sprite) = (lift is not (Lift.Shut or Lift.Down), Tex.Pick(beaconF, lamp));
        Put(beacon, BeaconLeft, dip + BeaconBottom);
    }

    /// <summary>Draws the posts. Each piece slides out of the one above only when that one is all the way out.</summary>
    void DrawPosts()
    {
        for (int i = 0; i < stages.Length; i++)
        {
            float slid = Math.Min(Lowered, i % Stages * (Seg - Lap));
            Put(stages[i], Posts[i / Stages] + PostLeft, dip + Anchor - Seg - slid + PostBottom);
        }
    }

    /// <summary>Places a layer by its lower left corner; its picture's pivot is the middle of the lower edge.</summary>
    void Put(SpriteRenderer layer, float left, float bottom)
    {
        if (layer.Sprite is { } picture)
            (layer.Object.LocalPosition, layer.FlipX) = (new((picture.Rect.W / 2f + left) * Facing, bottom), Facing < 0);
    }
}
