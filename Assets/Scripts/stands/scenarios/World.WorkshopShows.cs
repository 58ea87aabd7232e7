namespace Tarnwel;

// Shows the backpack workshop for launch keys.
public partial class World
{
    const int WORKSHOP_READY = 2, WORKSHOP_HAND = 3, WORKSHOP_CELL = 4, WORKSHOP_DOME = 5;

    /// <summary>Pixels from the workshop to the creatures around its dome.</summary>
    static readonly float[] DOME_GUESTS = [-70, 110, -280, 250, 320];

    void ShowWorkshop()
    {
        if (workshopDemo <= 0 || !Workshop.Lives()) return;
        var cfg = GameConfig.I.pack;
        PutHero(Workshop.X - workshopDemo switch
        {
            WORKSHOP_HAND or WORKSHOP_DOME => 40,
            WORKSHOP_CELL => 150,
            _ => Math.Max(cfg.workshopWake, cfg.workshopSlowReach) + 60,
        });
        if (workshopDemo == WORKSHOP_CELL) Workshop.DebugCell(workshopCell);
        else if (workshopDemo is WORKSHOP_READY or WORKSHOP_HAND or WORKSHOP_DOME) Workshop.DebugReady();
    }

    /// <summary>
    /// Puts creatures and herds under the workshop's dome and around it, and a leech with its nose at the glass.
    /// </summary>
    public void SpawnDomeGuests()
    {
        float x = Workshop.X;
        int side = Maths.Side(x);
        for (int i = 0; i < DOME_GUESTS.Length; i++)
            Hatch(i % 2 == 0 ? AlienParts.Boogie.Make() : Under<Leech>(Stage), side, Day).X = x + DOME_GUESTS[i];
        Hatch(Under<Leech>(Stage), side, Day).PutNoseAt(x - Workshop.DomeHalf - 3);

        Fauna.Kind[] herds = [.. Biomes.Current.Fauna.Where(kind => !kind.Lone)];
        if (herds.Length == 0 || !Fauna.I.Lives()) return;
        Fauna.I.Spawn(herds[0], -side, x + 30, fill: 1);
        Fauna.I.Spawn(herds[^1], side, x - 230, fill: 1);
    }
}
