namespace Tarnwel;

// The oxygen goes: its show, the store that empties with it, and the bloom, a blue disc that grows behind the tree and bursts
// the weed.
public partial class TreeCore
{
    /// <summary>Seconds in which the display of the store fades.</summary>
    const float STOCK_HIDE = 1.2f;

    /// <summary>
    /// oxyBloomAt: world time at which the oxygen got out, from which the blue bloom is counted; −1 before that and after
    /// the bloom. oxyBloomR: the bloom's first radius in pixels.
    /// </summary>
    float oxyBloomAt = -1, oxyBloomR;

    /// <summary>
    /// exhaleFrom: grams in the store when it began to empty. exhaleT: seconds since then. stockShow: how visible the store is, 0
    /// to 1. In a loaded party whose oxygen is out, the store was emptied and hidden long ago.
    /// </summary>
    float exhaleFrom, exhaleT, stockShow = 1;

    /// <summary>Whether the tree has released its oxygen.</summary>
    public bool Exhaled => Freed || At == Stage.Opening && oxyLet;

    /// <summary>Opacity of the store's pips on the plinth, 0 to 1.</summary>
    public float StockShown => Ease.Smooth(stockShow);

    /// <summary>Releases the oxygen: starts its show, and tells the world that its air has been freed.</summary>
    public void LetOxygen()
    {
        // The crown's radius and the height of its middle, as shares of the tree's height.
        const float RADIUS = 0.42f, MIDDLE = 0.62f;
        if (World.I.Alive() is not { } world) return;
        float high = TREE_H[Level];
        oxyBloomR = RADIUS * high;
        oxyBloomAt = WorldTime.Now;
        AddBeside<Oxygen>("Oxygen").Init(new(X, DeckY + MIDDLE * high), oxyBloomR, high, Plinth.Band - 10);
        world.ReleaseOxygen(X);
        // The robots that have gathered to watch stay until the bloom is over.
        gatherHold = GatherShow - OXYGEN_AT * OpenTime;
    }

    /// <summary>Bursts the weed when the bloom reaches it.</summary>
    void OxyRupture()
    {
        if (oxyBloomAt < 0) return;
        float age = WorldTime.Now - oxyBloomAt, radius = Oxygen.BloomRadius(age, oxyBloomR);
        if (WeedAlive && radius >= 0 && radius >= Math.Abs(Weed.X - X) - Weed.HALF) Weed.Rupture();
        if (age > Oxygen.BloomEnd) oxyBloomAt = -1;
    }

    /// <summary>Empties the store once the oxygen is out, and then hides it.</summary>
    void Exhale(float dt)
    {
        if (!Exhaled)
        {
            (exhaleFrom, exhaleT) = (Energy, 0);
            stockShow = Maths.Toward(stockShow, 1, dt / STOCK_HIDE);
            return;
        }
        exhaleT += dt;
        Energy = Math.Min(Energy, exhaleFrom * (1 - Ease.Smooth(exhaleT / GasTime)));
        if (exhaleT >= GasTime) stockShow = Maths.Toward(stockShow, 0, dt / STOCK_HIDE);
    }
}
