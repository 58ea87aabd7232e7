namespace Tarnwel;

public partial class GameConfig
{
    /// <summary>Changes, in the given settings, values that contradict each other or are too small to work.</summary>
    public static void Clamp(GameConfig values)
    {
        var beam = values.beam;
        beam.startEnergy = Math.Min(beam.startEnergy, beam.maxEnergy);

        foreach (var section in ConfigFields.Sections)
        {
            foreach (var (_, box) in BiomeSectionAttribute.Boxes(section, values))
            {
                LinkAttribute.Sync(box);
                Ladder.FitAll(box);
            }
        }

        var resources = values.resources;
        resources.startEnergy = Math.Min(resources.startEnergy, resources.capacity);
        resources.minGive = Math.Min(resources.minGive, resources.capacity);

        var rifts = values.rifts;
        rifts.crowdDelayMax = Math.Max(rifts.crowdDelayMax, rifts.firstSpawnDelay);

        foreach (WeatherCfg weather in BiomeSectionAttribute.Each(values.weatherBiomes))
        {
            weather.rainMax = Math.Max(weather.rainMax, weather.rainMin);
            weather.lightningGapMax = Math.Max(weather.lightningGapMax, weather.lightningGapMin);
        }

        RaiseToLeast(values);

        // A boost is never slower than a walk, and doesn't come back before one press can be paid.
        var hero = values.protagonist;
        foreach (var (id, _) in WalkerKind.Names)
        {
            var walker = (WalkerCfg)BiomeSectionAttribute.OfKey(values.walkers, id);
            hero.maxSpeed = Math.Max(hero.maxSpeed, walker.Cruise);
        }
        hero.unlockAt = Math.Max(hero.unlockAt, Math.Min(hero.tapCost + 0.05f, 0.9f));
    }

    /// <summary>Raises values that are too small to work whatever the others are. Also called after each edit.</summary>
    public static void RaiseToLeast(GameConfig values)
    {
        values.rifts.crowdPour = Math.Max(values.rifts.crowdPour, 0.2f);
        values.world.bloodWave = Math.Max(values.world.bloodWave, 1);

        var camera = values.camera;
        camera.baseZoom = Math.Max(camera.baseZoom, CameraCfg.LEAST_ZOOM);
        camera.wideFactor = Math.Max(camera.wideFactor, 1);
        camera.zoomTime = Math.Max(camera.zoomTime, 0.02f);

        foreach (var (id, _) in WalkerKind.Names)
        {
            var walker = (WalkerCfg)BiomeSectionAttribute.OfKey(values.walkers, id);
            walker.cruiseGrip = Math.Max(walker.cruiseGrip, 0.02f);
        }
    }
}
