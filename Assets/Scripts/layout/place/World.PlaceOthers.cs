namespace Tarnwel;

// The colossus's yard, fallen satellites, and the launch keys that begin at the glassworks.
public sealed partial class World
{
    /// <summary>Pixels from the left end of its yard to the colossus.</summary>
    const float COLOSSUS_IN = 890;

    /// <summary>Minimum pixels from the end of the map to a satellite.</summary>
    const float SATELLITE_EDGE = EDGE_PAD + Satellite.HALF + 60;

    /// <summary>The yard where the colossus is built; null in biomes without one.</summary>
    public SceneObject ColossusYard { get; private set; }

    public void PlaceColossusYard(ColossusSave saved)
    {
        ColossusYard = null;
        if (YARD_ROOM <= 0) return;
        float right = -(HalfOf(side: -1) - MapEdge.InsetOf(side: -1) - YARD_ROOM);
        // This is the real yard: the name is left over from a sketch.
        ColossusYard = YardMock.Spawn(this, right);
        if (!ColossusYard.Lives()) return;
        // A satellite that fell here would lie hidden behind the colossus.
        Keep((right - YARD_ROOM, right), ColossusYard);
        ColossusField.Spawn(this, right - YARD_ROOM + COLOSSUS_IN, saved);
    }

    /// <summary>Makes a fallen satellite. The farther from the map's middle it lies, the more energy it holds.</summary>
    public void PlaceSatellite(float x)
    {
        var cfg = GameConfig.I.worldMap;
        float far = HalfOf(SideOf(x)) - SATELLITE_EDGE;
        int charge = Maths.RoundInt(Maths.Lerp(cfg.satEnergyNear, cfg.satEnergyFar, Maths.Share(cfg.satNear, far, Math.Abs(x))));
        MakeSatellite(x, charge, fresh: true);
        Log.Info($"Спутник упал на {Whole(x)}, заряда {charge}");
    }

    /// <summary>Takes the hero to the glassworks and its puzzle of mirrors. Launch keys may ask for it open, solved or nearly so.</summary>
    public void GlassworksSetup()
    {
        // Pixels to the left of the first mirror at which the hero begins.
        const float BESIDE_MIRROR = 40;
        if (!glassworks.Lives())
        {
            Log.Warn("glassworks: стеклодувни на этом биоме нет — она у Пустыни (--biome=desert)");
            return;
        }
        if (glassSecret) glassworks.DebugOpen();
        else if (glassSolve) glassworks.DebugSolve();
        else if (glassNearly) glassworks.DebugNearly();
        if (!hero.Lives()) return;
        PutHero(glassSecret && glassworks.Secret.Lives()
            ? glassworks.Secret.X
            : glassworks.X + GlassworksKit.MirrorX[0] - BESIDE_MIRROR);
        hero.Energy = Math.Max(hero.Energy, 10);   // turning a mirror takes grams
    }
}
