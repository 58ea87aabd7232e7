// The layer's state is static, as one program has one scene: tests take turns.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
[assembly: TestFramework("Tarnwel.Harness.FreshFramework", "Engine.Tests")]
