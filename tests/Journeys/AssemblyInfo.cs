// As many journeys as there are cores, whichever classes they are in. Each holds a server and at least one client, some 200 MB.
// The conservative algorithm runs tests on the pool's threads, which is where clients must run.
[assembly: Xunit.v3.Parallelization(
    Mode = Xunit.Sdk.ParallelMode.All,
    Algorithm = Xunit.Sdk.ParallelAlgorithm.Conservative
)]
