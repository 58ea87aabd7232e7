// The engine's state is static, since a program has one scene. So the tests run one after another.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
[assembly: TestFramework("Tarnwel.Harness.FreshFramework", "Engine.Tests")]
