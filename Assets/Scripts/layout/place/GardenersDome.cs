using static Tarnwel.World;

namespace Tarnwel;

/// <summary>
/// Places an old glass dome between the base and the plinth, on which the tree grows. Gardeners without work stay around it.
/// </summary>
sealed class GardenersDome(World w)
{
    const string DOME = "flask";

    /// <summary>Words of a note by which a dome without a free place is known: its line in the log becomes a warning.</summary>
    const string FORCED = "через силу";

    public Prop GardenDome => w.props.Find(static prop => prop.Lives() && prop.Kind == DOME);

    /// <summary>Where the dome may stand, as distances from the base towards the plinth.</summary>
    /// <param name="Want">The best distance: halfway to the plinth, or Lo if that is farther.</param>
    /// <param name="Lo">The least distance at which the dome isn't too far from the plinth.</param>
    /// <param name="Near">The least distance that is clear of the base.</param>
    /// <param name="Far">The greatest distance: that of the plinth itself.</param>
    readonly record struct DomeBand(int Side, float Want, float Lo, float Near, float Far);

    DomeBand GardenDomeBand()
    {
        float away = Math.Abs(w.Plinth.X - w.HqX);
        float near = PropKit.Find(DOME).Width / 2 + BaseWreckReach, far = Math.Max(near, away);
        float lo = Math.Clamp(away - Math.Max(GameConfig.I.layout.gardenDomeFar, 0), near, far);
        return new(w.Plinth.X < w.HqX ? -1 : 1, Math.Clamp(away / 2, lo, far), lo, near, far);
    }

    float GardenDomeX(out string note)
    {
        var band = GardenDomeBand();
        // Windows: ground and views that must stay free.
        var (shape, windows, taken) = (PropShape(PropKit.Find(DOME)), w.LayoutKeys(), w.LandmarkBulks());
        note = "";
        if (Nearest(band.Lo) is { } x) return x;
        note = " — дальше от постамента, чем велит правило: ближе тесно";
        if (Nearest(band.Near) is { } farther) return farther;
        note = $" — {FORCED}: чистого места между базой и постаментом нет";
        return At(band.Want);

        float At(float distance) => w.HqX + Maths.Round(distance) * band.Side;

        float? Nearest(float lo)
        {
            for (float away = 0; away <= band.Far - lo + CaveProps.STEP; away += CaveProps.STEP)
                for (int way = -1; way <= 1; way += 2)
                {
                    float d = band.Want + away * way;
                    if (d < lo || d > band.Far) continue;
                    shape.Offset = At(d);
                    if (Layout.Fits(shape, windows, taken)) return shape.Offset;
                }
            return null;
        }
    }

    void MakeGardenDome(float x, string note)
    {
        w.MakeProp(PropKit.Find(DOME), x, PropShape(PropKit.Find(DOME)), BACK_ORDER);
        x = Maths.Round(x);
        var band = GardenDomeBand();
        string line = $"Разметчик: купол садовников@{Whole(x)} " +
            $"(постамент@{Whole(w.Plinth.X)}, до него {Whole(Math.Abs(w.Plinth.X - x))}, " +
            $"метил в {Whole(w.HqX + Maths.Round(band.Want) * band.Side)}){note}";
        if (note.Contains(FORCED)) Log.Warn(line);
        else Log.Info(line);
    }

    public void PlaceGardenDome()
    {
        if (w.Plinth.Lives()) MakeGardenDome(GardenDomeX(out string note), note);
        else Log.Info("Разметчик: купол садовников не встал — нет постамента");
    }

    /// <summary>
    /// Whether a dome that stands at x is still right there. A titan's parts don't matter: a titan may burst in front of the dome,
    /// and robots drag the parts away.
    /// </summary>
    bool MayStay(float x)
    {
        var (band, shape, windows) = (GardenDomeBand(), PropShape(PropKit.Find(DOME)), w.LayoutKeys());
        string parts = Layout.Find(nameof(TitanWreckPart)).Title;
        windows.RemoveAll(window => window.Title == parts);
        shape.Offset = x;
        float away = (x - w.HqX) * band.Side;
        return away >= band.Lo && away <= band.Far && Layout.Fits(shape, windows, w.LandmarkBulks());
    }

    /// <summary>Leaves a loaded party's dome where it is if it is right there; otherwise places a new one.</summary>
    public void KeepGardenDome()
    {
        if (!w.Plinth.Lives()) return;
        var dome = GardenDome;
        var shape = dome == null ? null :
            w.propBulks.Find(b => b.Prop && b.Title == PropKit.Find(DOME).Title && Maths.Near(b.Offset, dome.X));
        w.props.Remove(dome);
        w.propBulks.Remove(shape);
        string note = "";
        float x = dome != null && MayStay(dome.X) ? dome.X : GardenDomeX(out note);
        if (dome != null && Maths.Near(x, dome.X))
        {
            w.props.Add(dome);
            if (shape != null) w.propBulks.Add(shape);
            return;
        }
        if (dome != null)
        {
            Log.Info($"Разметчик: купол садовников из записи стоял у {Whole(dome.X)}, не на своём месте — ставится по правилу");
            dome.Object.Discard();
        }
        MakeGardenDome(x, note);
    }
}
