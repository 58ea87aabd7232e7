namespace Tarnwel;

/// <summary>Shows the backpack workshop for launch keys.</summary>
sealed class WorkshopShow(World w)
{
    /// <summary>
    /// Values of <see cref="World.workshopDemo"/>. The hero comes from afar, to a workshop that sleeps (PLAIN) or has a backpack
    /// ready (READY); or he stands beside a ready one, alone (HAND) or with creatures around its dome (DOME); or he watches it
    /// print a part of the backpack (CELL).
    /// </summary>
    public const int PLAIN = 1, READY = 2, HAND = 3, CELL = 4, DOME = 5;

    /// <summary>Places of the creatures under and beside the dome, in pixels to the workshop's right; negative is left.</summary>
    static readonly float[] DOME_GUESTS = [-70, 110, -280, 250, 320];

    public void ShowWorkshop()
    {
        if (w.workshopDemo <= 0 || !w.Workshop.Lives()) return;
        var cfg = GameConfig.I.pack;
        w.PutHero(w.Workshop.X - w.workshopDemo switch
        {
            HAND or DOME => 40,
            CELL => 150,
            _ => Math.Max(cfg.workshopWake, cfg.workshopSlowReach) + 60,
        });
        if (w.workshopDemo == CELL) w.Workshop.DebugCell(w.workshopCell);
        else if (w.workshopDemo is READY or HAND or DOME) w.Workshop.DebugReady();
    }

    /// <summary>Puts creatures and herds under the workshop's dome and around it.</summary>
    public void SpawnDomeGuests()
    {
        float x = w.Workshop.X;
        int side = Maths.Side(x);
        for (int i = 0; i < DOME_GUESTS.Length; i++)
            w.Hatch(i % 2 == 0 ? AlienParts.Boogie.Make() : World.Under<Leech>(w.Stage), side).X = x + DOME_GUESTS[i];
        w.Hatch(World.Under<Leech>(w.Stage), side).PutNoseAt(x - w.Workshop.DomeHalf - 3);

        Fauna.Kind[] herds = [.. Biomes.Current.Fauna.Where(kind => !kind.Lone)];
        if (herds.Length == 0 || !Fauna.I.Lives()) return;
        Fauna.I.Spawn(herds[0], -side, x + 30, grams: 1);
        Fauna.I.Spawn(herds[^1], side, x - 230, grams: 1);
    }
}
