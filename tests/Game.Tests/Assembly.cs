// The game's state is static, as one program plays one party: tests take turns.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
[assembly: TestFramework("Tarnwel.Harness.FreshFramework", "Game.Tests")]
