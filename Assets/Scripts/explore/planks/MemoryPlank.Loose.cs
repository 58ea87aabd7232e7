namespace Tarnwel;

// Between an old backpack and a new one a plank belongs to nobody, and so runs its own updates.
public sealed partial class MemoryPlank
{
    /// <summary>Sorting order of a plank that has left its backpack, until it is in the next one or lies still.</summary>
    public const int LOOSE_ORDER = Entity.BAND_SPOT + Entity.L_MAIN;

    [Party] static readonly List<MemoryPlank> loose = [];

    /// <summary>The hero into whose backpack the plank is poured.</summary>
    Protagonist pourTo;

    /// <summary>Whether the plank has left an old backpack and runs by itself.</summary>
    public bool Free { get; private set; }

    /// <summary>World x, in whole pixels, at which the plank lands when the hero's backpack has no room.</summary>
    public float FreeX { get; private set; }

    /// <summary>Whether the plank flies from an old backpack to the hero's. Nothing asks for it so far.</summary>
    public bool Pouring => Free && Flying;

    /// <summary>Pours the plank into a hero's backpack. Without room there it falls, and stays at landX.</summary>
    /// <param name="from">Point of the world from which the plank flies to him.</param>
    public void PourFrom(Protagonist taker, Vector2 from, float landX)
    {
        if (!Free) loose.Add(this);
        (pourTo, Free, FreeX, Present) = (taker, true, Maths.Round(landX), true);
        Bottom = new(FreeX, 0);
        if (taker.Lives() && frames.Length > 0) Begin(taker, from);
    }

    protected override void OnFrame()
    {
        if (!Free || World.I.Alive() is not { } w) return;
        Range = Flying ? float.PositiveInfinity : GameConfig.I.pack.chestOpenDist;
        Step(Time.Delta, Flying ? pourTo : w.ProtagonistNear(FreeX));
        if (Busy) return;
        loose.Remove(this);
        if (!Taken) LostPlanks.Drop(w, FreeX, n: 1);
        Object.Discard();
    }

    /// <summary>Adds to onGround the x of each loose plank that lies there or will fall, and counts the others.</summary>
    /// <param name="stage">The stage on which planks are looked for; null for all.</param>
    /// <param name="toPack">How many are on their way to a backpack that hasn't counted them.</param>
    /// <param name="toSecond">How many of the planks in toPack go to the second player.</param>
    public static void CaptureLoose(SceneObject stage, List<float> onGround, out int toPack, out int toSecond)
    {
        toPack = toSecond = 0;
        foreach (var plank in loose)
        {
            if (!plank.Lives() || plank.InPack || stage != null && !plank.Under(stage)) continue;
            // "full" means that its backpack has no room, so that the plank will fall.
            if (!plank.Flying || plank.full)
            {
                onGround.Add(plank.FreeX);
                continue;
            }
            toPack++;
            if (plank.pourTo.Lives() && plank.pourTo == Seat.Second.Hero) toSecond++;
        }
    }

    bool Under(SceneObject stage)
    {
        var above = Object;
        while (above != null && above != stage) above = above.Parent;
        return above != null;
    }

    protected override void OnGone() => loose.Remove(this);
}
