// Each journey holds a server and at least one client, so memory sets the limit, however many cores there are.
// The conservative algorithm runs tests on the pool's threads, which is where clients must run.
[assembly: Xunit.v3.Parallelization(MaxThreads = 4, Algorithm = Xunit.Sdk.ParallelAlgorithm.Conservative)]
