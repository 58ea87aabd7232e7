namespace Tarnwel;

// Developers' launch keys: a prop that bites the hero, and a row of things whose snow thaws.
public sealed partial class World
{
    /// <summary>Pixels to the right of the hero near which the biting prop is placed.</summary>
    const float BITE_AHEAD = 160;

    /// <summary>Minimum pixels from the biting prop's middle to that of other things.</summary>
    const float BITE_GAP = 20;

    /// <summary>Name of the prop that stands in for one that doesn't exist or doesn't bite.</summary>
    const string TENDRIL = "tendril";

    void ShowThawAndBite()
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
        float x = FreeGroundX(hero.X + BITE_AHEAD, BITE_GAP, kind.Width / 2);
        if (float.IsNaN(x)) return;
        MakeProp(kind, x, PropShape(kind), Prop.ORDER);
        props[^1].BiteDemo = true;
        PutHero(props[^1].X);
        Log.Info($"--propbite: {kind.Name}@{Whole(props[^1].X)}, сол {Day}");
    }
}
