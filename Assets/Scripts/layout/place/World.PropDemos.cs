namespace Tarnwel;

// Developers' launch keys: a prop that bites the hero, and things under snow.
public sealed partial class World
{
    /// <summary>
    /// Pixels from the hero at which a place for the prop is looked for, and its least distance from other things.
    /// </summary>
    const float BITE_FROM = 160, BITE_GAP = 20;
    const string TENDRIL = "tendril";

    void ShowProps()
    {
        if (thawTest) ThawTestSetup();
        if (propBite != null) PropBiteSetup();
    }

    /// <summary>Places a prop that bites, with the hero on it.</summary>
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
