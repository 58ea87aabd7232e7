namespace Tarnwel;

// What a saved party knows of the hero.
public partial class Protagonist
{
    /// <summary>Title of the second backpack in old saves, and its title now.</summary>
    const string OLD_HUMP = "Горб", HUMP = "Горб 1";

    /// <summary>Bits of HeroSave.learned: lessons that the player has had.</summary>
    const int LEARNED_WALK = 1, LEARNED_BOOST = 2, LEARNED_GIVE = 4, LEARNED_ASTRO = 8;

    /// <summary>Saves the hero. One who is being rebuilt is saved as if he stood at the base already, in a new walker.</summary>
    public HeroSave Capture()
    {
        // A wreck whose pilot sits in the titan fades away by itself and is rebuilt at the base.
        bool away = Status is Life.Docking or Life.Rebuilding || Status == Life.Crawling && PilotAway;
        return new()
        {
            x = away || InPod ? BaseX(World.I) : X,
            energy = away ? Math.Min(Beam.startEnergy, MaxEnergy) : Energy,
            facing = Facing,
            down = Status == Life.Falling || Status == Life.Crawling && !away,
            pack = (PackHandover.DueTo(this) ?? pack?.Shape)?.Title,
            planks = PackPlanks,
            kind = Kind.Id,
            walked = SelfPx, boosted = BoostPx, given = GivenGrams, astroWalked = AstroPx,
            learned = (KnowsWalk ? LEARNED_WALK : 0) | (KnowsBoost ? LEARNED_BOOST : 0) |
                (KnowsGive ? LEARNED_GIVE : 0) | (KnowsAstro ? LEARNED_ASTRO : 0),
        };
    }

    /// <summary>Whether a pod brings the hero down to the base, wherever he has left his walker.</summary>
    bool InPod => RocketFlight.InDroppedPod(SeatNo) || Respawn.Reviving(SeatNo) &&
        (ShuttleDrop.Of(SeatNo) != null || SeatNo == 1 && ShuttleDrop.I is { HasSecond: true });

    public void Restore(HeroSave s)
    {
        X = s.x;
        Facing = Maths.Side(s.facing);
        RestoreLessons(s);
        TakeKind(s.kind);
        Dress();
        RestorePack(s.pack == OLD_HUMP ? HUMP : s.pack);
        pack?.Expect(s.energy);
        // After a test stand his planks still lie in the backpack.
        planksDue = Math.Max(0, s.planks - (pack?.PartCount(PLANK) ?? 0));
        Energy = Grams.Snap(Math.Clamp(s.energy, 0, MaxEnergy));
        if (!s.down) return;
        Energy = 0;
        Collapse();
    }

    /// <summary>Restores what the player has learned. With a party too old to tell that, he counts as experienced.</summary>
    void RestoreLessons(HeroSave s)
    {
        bool old = s.walked < 0;
        SelfPx = old ? OLD_HAND : s.walked;
        BoostPx = old ? OLD_HAND : Math.Max(0, s.boosted);
        GivenGrams = old ? OLD_HAND : Math.Max(0, s.given);
        AstroPx = old || s.astroWalked < 0 ? OLD_HAND : s.astroWalked;
        int learned = Math.Max(0, s.learned);
        KnowsWalk = (learned & LEARNED_WALK) != 0;
        KnowsBoost = (learned & LEARNED_BOOST) != 0;
        KnowsGive = (learned & LEARNED_GIVE) != 0;
        KnowsAstro = (learned & LEARNED_ASTRO) != 0;
    }

    void RestorePack(string title)
    {
        if (string.IsNullOrEmpty(title) || title == pack?.Shape?.Title) return;
        if (Array.Find(PackShape.Tests, shape => shape.Title == title) is { } shape)
            SwapPack(shape, instant: true, out _, out _)?.Discard();
    }
}
