namespace Tarnwel;

// Large heaps of iron: one behind each cave, which grows again, and one that the wind blows together between the walls and the first
// cave of a side.
public sealed partial class World
{
    /// <summary>
    /// Minimum pixels from a heap to the middle of small things if it finds no place with PILE_GAPS. It's a list only because
    /// SpotAmong takes one.
    /// </summary>
    internal static readonly float[] PILE_TIGHT_GAPS = [60];

    /// <summary>First sol, counted like Day, at whose dawn the wind may bring the next heap. 0 while one lies there.</summary>
    public int WindPileDue;

    public IronPile MakeIronPile(float x, IronPile.Kind kind)
    {
        var pile = Under<IronPile>(Stage);
        if (kind == IronPile.Kind.Wind) pile.Object.Name = "WindPile";
        pile.Init(Maths.Round(x), kind);
        ReserveKey(pile);
        return pile;
    }

    public bool WindPileStands() => IronPile.All.Exists(static pile => pile.Lives() && pile.Variety == IronPile.Kind.Wind);

    /// <summary>
    /// Called when a heap has been dug up. One that grows again looks after itself; after one of the wind's the next may come some
    /// sols later.
    /// </summary>
    public void NoteIronPileDug(IronPile pile)
    {
        if (!pile.Lives() || !MainStage.Lives() || pile.Object.Parent != MainStage) return;
        if (pile.Renews)
        {
            int again = Maths.RoundInt(GameConfig.I.resources.pileRegen);
            Log.Info($"Большая куча выработана @{Whole(pile.X)} — лежит осыпью, отрастёт через {again} с");
            return;
        }
        Log.Info($"Ветровая куча выработана @{Whole(pile.X)} — тает насовсем, новую надует ветер (ядро расстановки)");
        using (Dice.Seeded()) OnWindPileDug(pile.X);
    }
}
