using static Tarnwel.OxygenBoil;

namespace Tarnwel;

// Under a blue sky the ooze's bare flesh boils, and its wounds steam and drip.
public sealed partial class SaltOozeOut
{
    /// <summary>Blueness of the sky, and share of bare flesh, up to which nothing boils.</summary>
    const float FAINT = 0.001f;

    /// <summary>Puffs of each kind per second from a wound under a wholly blue sky.</summary>
    const float HOLE_STEAM = 7, HOLE_BUBBLE = 1.6f, HOLE_SPIT = 1.2f;

    /// <summary>How many common creatures wide the ooze is, and how many times harder it boils than they do.</summary>
    const float BOIL_WIDTH = 3.6667f, BOIL_DENSE = 3;

    /// <summary>Seconds after which a wound begins to drip, and from one drop to the next at least.</summary>
    const float DRIP_AFTER = 0.6f, DRIP_EVERY = 1.8f;

    /// <summary>Numbers of puffs, with fractions, that are still to appear.</summary>
    float holeSteam, holeBubble, holeSpit, boilSteam, boilSpit, boilBubble;

    /// <summary>Returns how far freed oxygen has turned the biome's sky blue, from 0 to 1.</summary>
    float Blue() => World.I.Alive() is { Breathable: true } w ? w.BlueSkyAt(W(OozeBodyData.BASE.X)) : 0;

    /// <summary>Lets the bare flesh boil.</summary>
    void Boil(float dt, float blue)
    {
        // Share of the body that has no crust.
        float bare = 0;
        for (int i = 0; i < CELLS; i++) bare += (1 - Level(i)) / CELLS;
        if (bare <= FAINT || !OxygenBoil.I.Lives()) return;
        Sfx.Hold(this, "salt_ooze_boil", Voice, Maths.Clamp01(bare * blue));
        float heat = blue * bare * BOIL_WIDTH * BOIL_DENSE * dt;
        for (boilSteam += OxygenBoil.STEAM_RATE * heat; boilSteam >= 1; boilSteam--) BoilAt(Kind.Steam);
        // "heat" has the blue in it already: drops depend on its square, as on common creatures.
        for (boilSpit += OxygenBoil.SPIT_RATE * heat * blue; boilSpit >= 1; boilSpit--) BoilAt(Kind.Spit);
        for (boilBubble += OxygenBoil.BUBBLE_RATE * heat; boilBubble >= 1; boilBubble--) BoilAt(Kind.Bubble);
    }

    /// <summary>Lets a puff rise from a bare spot, if it finds one soon.</summary>
    void BoilAt(Kind kind)
    {
        const int TRIES = 8;
        const float AROUND = 7;
        for (int i = 0; i < TRIES; i++)
        {
            int cell = SharedRandom.Range(0, CELLS);
            if (SharedRandom.Chance(Level(cell))) continue;
            var at = seedAt[cell] + new Vector2(Vary(-AROUND, AROUND), Vary(-AROUND, AROUND));
            if (Level(Nearest(at)) > 0.5f || !OozeBodyData.InMask(at) || !SolidAt(W(at))) continue;
            OxygenBoil.I.EmitAt(W(at), kind, sr.Order + 1);
            return;
        }
    }

    /// <summary>Lets the wounds steam and drip.</summary>
    void HoleLife(float dt, float now, float blue)
    {
        float heat = blue * holesOpen * dt;
        for (holeSteam += HOLE_STEAM * heat; holeSteam >= 1; holeSteam--) HoleEmit(Kind.Steam);
        for (holeBubble += HOLE_BUBBLE * heat; holeBubble >= 1; holeBubble--) HoleEmit(Kind.Bubble);
        for (holeSpit += HOLE_SPIT * heat; holeSpit >= 1; holeSpit--) HoleEmit(Kind.Spit);
        for (int k = 0; k < holesOpen; k++)
        {
            // The phase of its look gives each wound a rhythm of its own.
            float dripping = now - openAt[k] - DRIP_AFTER;
            if (dripping >= 0 && dripping % (DRIP_EVERY + HOLE_LOOK[k].Phase % 0.7f) < dt)
                Motes.Emit(W(holeAt[k]) - new Vector2(0, HoleR(k) + 4), new(0, -10), life: 1.6f, SaltTones.JUICE[1], size: 1,
                    accel: JUICE_FALL, order: sr.Order + 1, floor: 0);
        }
    }

    void HoleEmit(Kind kind) =>
        OxygenBoil.I.Alive()?.EmitAt(W(holeAt[SharedRandom.Range(0, holesOpen)]) + new Vector2(Vary(-2, 2), 1), kind,
            sr.Order + 1);
}
