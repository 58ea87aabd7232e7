namespace Tarnwel;

/// <summary>
/// The test stand where everything stands in a row and can be seen in one walk: buildings with their masts up, deposits, finds,
/// hints, robots at work, and the herds.
/// </summary>
public sealed partial class Parade : TestStand
{
    /// <summary>Pixels that the hero can go past either end of the row.</summary>
    const float BEYOND = 150;

    /// <summary>Pixels from the row's left end to the middle of the first view, if the hero isn't brought here.</summary>
    const float VIEW_IN = 260;

    /// <summary>Half the row's length in pixels. The hero can go a little farther: see Half.</summary>
    float half;

    /// <summary>X to which the hero is brought.</summary>
    float heroSpot;

    /// <summary>X at the middle of the view.</summary>
    float pan;

    /// <summary>Whether the parade opens in the rain. Only tests set it.</summary>
    public bool Wet;

    /// <summary>The animals of the row.</summary>
    public readonly List<Grazer> herd = [];

    /// <summary>Pixels that the hero can go to either side of the middle.</summary>
    public float Half => half + BEYOND;

    protected override void SetUp()
    {
        // Noon.
        w.CycleT = World.DayLength / 2;
        if (w.weather.Lives())
        {
            if (Wet && !w.weather.Held) w.weather.Force(Weather.Phase.Rain, Weather.RainKind.Water);
            w.weather.Settle();
        }
        LineUp();
        if (w.hero.Lives())
        {
            w.hero.Restore();
            w.BringHero(heroSpot);
        }
        pan = HeroHere ? heroSpot : Math.Min(0, VIEW_IN - half);
        w.PlaceCamera(pan, World.StandZoom);
    }

    protected override void PackUp()
    {
        mastHeap = null;
        herd.Clear();
    }

    public override void Tick(float dt)
    {
        herd.RemoveAll(static beast => !beast.Lives());
        foreach (var beast in herd) beast.Tick(dt, w);
        pan = w.LookAlong(pan, half, dt);
    }

    /// <summary>A new thing on the stage.</summary>
    public T Spawn<T>(string name) where T : Component, new() => new SceneObject(name, root).Add<T>();
}
