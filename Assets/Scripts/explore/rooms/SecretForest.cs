namespace Tarnwel;

/// <summary>
/// The hideout in the dead forest: a hollow stump without a gate, where a tentacle keeps a plank in the ground.
/// </summary>
public sealed class SecretForest : SecretRoom
{
    /// <summary>Pixels from the forest's middle to the tentacle, and to where "--secretforest" puts the hero.</summary>
    const float CHEST_AT = 152, DEMO_AT = 110;

    static readonly Plan PLAN = new("forest", "Секретка-лес", SecretForestKit.DoorL, SecretForestKit.DoorR,
        SecretForestKit.InL, SecretForestKit.InR, new(SecretForestKit.InnerShift, 0), CHEST_AT);

    public void Init(Forest f)
    {
        Build(f, f.X, PLAN, MemoryChest.Look.Tentacle, "memory tentacle", "forest");
        MakeOuter(Tex.One("secret_forest"), y: 0);
        demo = LaunchKeys.OfWorld.Contains("--secretforest");
    }

    protected override void PlaceDemo(PlayerBody hero)
    {
        hero.X = X + DEMO_AT;
        Log.Info($"--secretforest: герой у входа в секретку-лес, {Maths.RoundInt(X)}");
    }
}
