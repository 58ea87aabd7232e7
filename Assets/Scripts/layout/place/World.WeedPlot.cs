namespace Tarnwel;

// The place beside the tree's plinth where the weed will grow. Nothing else may stand there.
public sealed partial class World
{
    /// <summary>An invisible thing that keeps the weed's place free.</summary>
    [NotSaved("место сорняка: считается заново от постамента")]
    public sealed class WeedPlot : Entity;

    /// <summary>World x at which the weed grows; NaN if this biome gets none, or has no room for it.</summary>
    public float weedPlotX = float.NaN;

    Weed weedPreview;

    public void ReserveWeedPlot()
    {
        weedPlotX = float.NaN;
        if (!Plinth.Lives() || BiomeVisit < Maths.RoundInt(GameConfig.I.progress.weedFrom)) return;
        var cfg = GameConfig.I.tree;
        // Pixels from the plinth's end to the weed's middle, and half the ground around the weed that is kept free.
        float gap = Math.Max(cfg.weedGap, CLEARANCE) + Weed.HALF, zone = Math.Max(cfg.weedZone, 0) + Weed.HALF;
        float x = HqX >= Plinth.X ? Plinth.SpanRight + gap : Plinth.SpanLeft - gap;
        if (!GroundFree(x, gap: 0, Weed.HALF))
        {
            string why = CrystalWhy(x, ring: 0, Weed.HALF);
            if (why != CrystalReasons.TURRET_STOP)
            {
                // A new map must have room for the weed, unless the key "--gather" has put the tree beside the base.
                Action<string> say = !Fresh || Plinth.X == TreeSpot.GATHER_DEMO_X ? Log.Info : Log.Error;
                say($"Разметчик: месту сорняка @{Whole(x)} мешает {why} — сорняка в этой партии нет");
                return;
            }
            Log.Warn($"Разметчик: место сорняка @{Whole(x)} — на стоянке турели, сорняк поверх неё");
        }
        weedPlotX = x;
        var plot = Under<WeedPlot>(Stage);
        plot.X = x;
        Keep(SpanAround(x, zone), plot);
        Log.Info($"Разметчик: место сорняка @{Whole(x)}, зона {Whole(x - zone)}..{Whole(x + zone)}");
    }

    /// <summary>Shows the weed on the planner's screen before it has grown.</summary>
    public void ShowWeedPreview()
    {
        if (float.IsNaN(weedPlotX) || !Plinth.Lives() || weedPreview.Lives()) return;
        weedPreview = new SceneObject("weed (разметчик)", Stage).Add<Weed>();
        weedPreview.Init(weedPlotX, weedPlotX < Plinth.X ? 1 : -1);
    }

    public void DropWeedPreview()
    {
        if (weedPreview.Lives()) weedPreview.Object.Discard();
        weedPreview = null;
    }

    /// <summary>Names what stands too near to the weed's place; empty if nothing does.</summary>
    public string WeedPlotTrouble()
    {
        int i = keySpans.FindIndex(static span => span.owner is WeedPlot);
        if (float.IsNaN(weedPlotX) || i < 0) return "";
        var (lo, hi, _) = keySpans[i];
        (bool there, string name)[] found =
        [
            (CrystalReasons.AnyTouches(Rocks, lo, hi, Rock.HALF), "жила кристалла"),
            (CrystalReasons.AnyTouches(OreNodes, lo, hi, OreNode.HALF), "залежь железа"),
            (CrystalReasons.AnyTouches(IronPile.All, lo, hi, IronPile.HALF), "куча железа"),
            (Wrecks.Exists(wreck => wreck.Lives() && Touches(lo, hi, wreck.X, Wreck.HalfFor(wreck.Job))), "обломок"),
            (CrystalReasons.AnyTouches(Cocoons, lo, hi, COCOON_HALF), "кокон"),
            (Orbs.Exists(orb => orb.Lives() && orb.Afield && Touches(lo, hi, orb.X, ORB_HALF)), "шар"),
            (CrystalReasons.AnyTouches(Satellites, lo, hi, Satellite.HALF), "спутник"),
            (CrystalReasons.AnyTouches(AcidPlant.All, lo, hi, AcidPlant.HALF), "кислотный плод"),
        ];
        return string.Join(", ", found.Where(static one => one.there).Select(static one => one.name));
    }
}
