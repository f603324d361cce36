// The client's services are reached through one static entry, as the running game has one of each: one test at a time.
[assembly: Xunit.CollectionBehavior(DisableTestParallelization = true)]
[assembly: Xunit.TestFramework("Gloamfield.Client.Tests.SharedRun", "Gloamfield.Client.Tests")]
