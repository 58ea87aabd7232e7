namespace Tarnwel;

/// <summary>
/// "--thawtest": shows things and planes of land under snow, and a wave of oxygen that thaws them one after the other.
/// </summary>
sealed class ThawShow(World w)
{
    const string SHEET = "thawtest_";

    static readonly string[] THAW_TEST = ["gazebo", "hut", "bus", "greenhouse", "tractor", "watchtower"];

    public void ThawTestSetup()
    {
        const float FROM = 120, GAP = 40, WAVE_FROM = -200;
        float x = w.hero.X + FROM;
        foreach (string name in THAW_TEST)
        {
            if (Tex.Maybe(SHEET + name) is not [var picture, ..])
            {
                Log.Error($"--thawtest: нет листа {SHEET}{name} (tools/art, SnowTrial)");
                continue;
            }
            var thing = new SceneObject("ThawTest " + name, w.Stage) { Position = new(x + picture.Rect.W / 2, 0) };
            var shown = thing.Add<SpriteRenderer>();
            (shown.Sprite, shown.Material, shown.Order) = (picture, Pallor.Props, World.BACK_ORDER);
            // Lets snow lie on it.
            shown.Values.Set("_Wintry", 1f);
            x += picture.Rect.W + GAP;
        }
        ThawTestSoil();
        w.ReleaseOxygen(w.hero.X + WAVE_FROM, show: true);
        Log.Info($"--thawtest: ряд до {World.Whole(x)}, волна от {World.Whole(w.hero.X + WAVE_FROM)}");
    }

    /// <summary>Dresses the planes of the land in their test sheets, where there are any.</summary>
    void ThawTestSoil()
    {
        for (int i = 0; i < w.layers.Count; i++)
        {
            var layer = w.layers[i];
            string name = layer.Plane switch
            {
                0 => "bg_far",
                1 => "bg_mid",
                2 => "bg_near",
                _ => layer.Sr == w.foreLayer ? "foreground" : "ground",
            };
            if (Tex.Maybe(SHEET + name) is [var picture, ..]) w.Land.SetPicture(i, picture);
        }
        w.Land.PlaceFore();
    }
}
