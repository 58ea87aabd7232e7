namespace Tarnwel;

// The weed beside the plinth. It grows while nobody is near, once at each of the tree's higher levels, but not in the party's
// first biome. It is saved with the tree.
public partial class TreeCore
{
    /// <summary>Seconds until the next try when there was no place for the weed.</summary>
    const float PLOT_RETRY = 10;

    public Weed Weed { get; private set; }
    public bool WeedAlive => Weed.Lives() && Weed.Alive;

    /// <summary>Bit mask of the levels at which a weed has grown.</summary>
    int weedGrown;

    /// <summary>World time before which there is no use in trying again.</summary>
    float weedRetry;

    void WeedTick()
    {
        if (Weed.Lives() || !Plinth.Lives() || World.I.Alive() is not { } world || world.Stage != world.MainStage) return;
        if (World.BiomeVisit < Maths.RoundInt(GameConfig.I.progress.weedFrom)) return;
        if (Level < Maths.RoundInt(Cfg.weedFrom) || Level > Maths.RoundInt(Cfg.weedTo)) return;
        if (At == Stage.Uprooting || (weedGrown & 1 << Level) != 0 || WorldTime.Now < weedRetry) return;
        if (world.PlayerDistance(X) <= Cfg.weedHeroAway) return;
        GrowWeed(world, key: false);
    }

    /// <summary>Grows a new weed at once, whatever grew before: for launch keys and test scenes.</summary>
    public void WeedNow()
    {
        if (!Plinth.Lives() || World.I.Alive() is not { } world) return;
        PullWeed();
        GrowWeed(world, key: true);
    }

    void PullWeed()
    {
        if (Weed.Lives()) Weed.Object.Discard();
        Weed = null;
    }

    /// <param name="key">Whether a launch key asks for the weed. A missing place is an error then.</param>
    void GrowWeed(World world, bool key)
    {
        float x = world.weedPlotX;
        if (!float.IsNaN(x))
        {
            weedGrown |= 1 << Level;
            MakeWeed(world, x, x < X ? 1 : -1);
            Log.Info($"Сорняк у дерева: вырос на ступени {Level}, x {Maths.RoundInt(x)}");
        }
        else if (key) Log.Error("Сорняк у дерева (--weed): разметчик не нашёл ему места между постаментом и куполом");
        else
        {
            weedRetry = WorldTime.Now + PLOT_RETRY;
            Log.Info($"Сорняк у дерева: места у постамента нет, ступень {Level} — ещё раз через 10 с");
        }
    }

    /// <param name="dir">Direction from the weed to the tree, −1 or 1.</param>
    void MakeWeed(World world, float x, int dir)
    {
        Weed = new SceneObject("weed", world.Stage).Add<Weed>();
        Weed.Init(x, dir);
    }

    void CaptureWeed(TreeSave s)
    {
        s.weedGrown = weedGrown;
        s.weedAt = Weed.Lives();
        if (!s.weedAt) return;
        (s.weedX, s.weedDir, s.weedStain, s.weedPopDay) = (Weed.X, Weed.Dir, !Weed.Alive, Weed.PopDay);

        // A weed that is about to pop, or to be reached by the tree's oxygen, is written as full: then it pops after a load.
        (s.weedDrink, s.weedFill) = (Weed.Drink, Weed.Doomed || oxyBloomAt >= 0 ? Weed.Grams : Weed.Fill);
    }

    void RestoreWeed(TreeSave s)
    {
        weedGrown = s.weedGrown;
        PullWeed();
        if (!s.weedAt || !World.I.Lives()) return;
        MakeWeed(World.I, s.weedX, s.weedDir);
        Weed.Restore(s.weedDrink, s.weedFill, s.weedStain, s.weedPopDay);
    }
}
