namespace Tarnwel;

// Large heaps of iron: one behind each cave that grows again, and one that the wind blows together before the first cave.
public sealed partial class World
{
    /// <summary>
    /// Minimum pixels to other things if there is no place with the usual gap. Later heaps often find no more.
    /// </summary>
    internal static readonly float[] PILE_TIGHT = [60];

    /// <summary>The sol on which the wind brings the next heap, 0 while one stands.</summary>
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
    /// Called when a heap has been dug up. One that grows again looks after itself; after one of the wind's the next is due some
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
