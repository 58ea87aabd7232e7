namespace Tarnwel;

// What a saved party and the simulation's report know of the heaps.
public sealed partial class IronPile
{
    /// <summary>Whether the heap is saved with the party.</summary>
    public bool Lasting => !burst || Renews;

    public IronPileSave Capture() => new()
    {
        x = X, kind = (int)Variety, tagged = Tagged, ordered = Ordered, paid = paid,
        digT = burst ? 0 : digT, popped = burst ? CHUNKS : 0, regenT = burst ? regenT : 0, growT = burst ? growT : 0,
    };

    public void Restore(IronPileSave s)
    {
        Robot.ReleaseAll(Robot.Claim.Pile, this);
        if (s.popped < CHUNKS || !Renews)
        {
            // The heap hadn't burst.
            (Ordered, paid, digT) = (s.ordered, Math.Max(0, s.paid), Math.Max(0, s.digT));
            if (s.tagged) bug ??= NewBeacon(thrower: null, landed: true);
            ChooseFrame();
            return;
        }
        (burst, Ordered, paid, digT) = (true, false, 0, 0);
        // As if the heap had collapsed long enough ago for the dust to settle.
        (goneT, regenT) = (SLUMP_TIME + LINGER, Math.Max(0, s.regenT));
        growT = regenT >= RegenTime ? Math.Max(0, s.growT) : 0;
        ChooseFrame();
        Rise(dt: 0);
        DimRoots();
    }

    /// <summary>Returns, as text, how many heaps there are of each sort, and the state of the nearest whole one.</summary>
    public static string Report(float heroX)
    {
        // Pixels by which a heap that is ordered or being dug counts as nearer, so that it always comes first.
        const float BUSY_FIRST = 100000;
        var piles = All.FindAll(static pile => pile.Lives() && pile.Object.ActiveInTree);
        var whole = piles.FindAll(static pile => !pile.burst);
        var chosen = whole.MinBy(pile => Math.Abs(pile.X - heroX) - (pile.Ordered || pile.BeingWorked ? BUSY_FIRST : 0));
        int resting = piles.Count(static pile => pile.burst && pile.Renews), wind = piles.Count(static pile => !pile.Renews);
        return $"{whole.Count}{chosen?.Brief()} rest={resting} wind={wind} out={DugOut} chunks={ChunksOut}" +
            $" salvos={MinerSalvo.Volleys} blasts={MinerSalvo.Blasts}";
    }

    /// <summary>
    /// Returns a heap's state for the report. Its marks: "!" is ripe, "+" ordered, "*" being dug, "~" blown together by the wind.
    /// </summary>
    string Brief()
    {
        string marks = (Ripe ? "!" : "") + (Ordered ? "+" : "") + (BeingWorked ? "*" : "") + (Renews ? "" : "~");
        return $":dig{Maths.FloorInt(100 * Share)}%{marks}@{Maths.RoundInt(X)}";
    }
}
