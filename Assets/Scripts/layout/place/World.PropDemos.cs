using System.Globalization;

namespace Tarnwel;

// Developers' launch keys: props beside the hero.
public sealed partial class World
{
    const float SHOW_FROM = 120, SHOW_GAP = 40, BITE_FROM = 160, BITE_GAP = 20;
    const string TENDRIL = "tendril";

    void ShowProps()
    {
        if (propShow != null) PropShowSetup();
        if (thawTest) ThawTestSetup();
        if (propBite != null) PropBiteSetup();
    }

    /// <summary>A row of props by name.</summary>
    public void PropShowSetup()
    {
        float x = hero.X + SHOW_FROM;
        foreach (string name in propShow.Split(',', StringSplitOptions.TrimEntries))
        {
            var kind = PropKit.Find(name);
            if (kind.Name != name)
            {
                Log.Error($"--propshow: нет штучного фона «{name}»");
                continue;
            }
            x += kind.Width / 2;
            MakeProp(kind, x, PropShape(kind), Prop.ORDER);
            Log.Info($"--propshow: {name}@{Whole(x)}, ширина {kind.Width.ToString(CultureInfo.InvariantCulture)}");
            x += kind.Width / 2 + SHOW_GAP;
        }
    }

    /// <summary>One that bites, with the hero on it.</summary>
    public void PropBiteSetup()
    {
        var kind = PropKit.Find(propBite);
        if (kind.Name != propBite || !kind.Alien)
        {
            Log.Error($"--propbite: нет чужого штучного фона «{propBite}» — ставлю щупальце");
            kind = PropKit.Find(TENDRIL);
        }
        float x = FreeGroundX(hero.X + BITE_FROM, BITE_GAP, kind.Width / 2);
        if (float.IsNaN(x)) return;
        MakeProp(kind, x, PropShape(kind), Prop.ORDER);
        props[^1].BiteDemo = true;
        PutHero(props[^1].X);
        Log.Info($"--propbite: {kind.Name}@{Whole(props[^1].X)}, сол {Day}");
    }
}
