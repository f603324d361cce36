using System.Collections.Concurrent;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Logging;

namespace Gloamfield.Server.Storage;

/// <summary>
/// Everything the server keeps. One thread does all work on it and commits what has gathered meanwhile in one go, so
/// that hundreds of calls share one flush to the disk. Work that fails is undone alone.
/// </summary>
public sealed class GameDatabase : IAsyncDisposable
{
    private const int LargestBatch = 64;

    // Not an async channel: this one wakes its thread without needing the thread pool.
    private readonly BlockingCollection<Job> _waiting = [];
    private readonly TaskCompletionSource _closed = new(TaskCreationOptions.RunContinuationsAsynchronously);
    private readonly SqliteConnection _connection;
    private readonly Transaction _transaction;
    private readonly Lock _turn = new(); // of a batch, or of a step of the daily copy
    private readonly CancellationTokenSource _closing = new();
    private readonly Task _copying = Task.CompletedTask;

    public GameDatabase(string path, TimeProvider clock, ILogger log, bool dailyCopies = false, string? restore = null)
    {
        (_connection, Damage) = DatabaseFile.Open(path, clock, log, asks: dailyCopies, restore);
        if (dailyCopies && path != DatabaseFile.InMemory)
            _copying = Task.Run(() => new DailyCopies(_connection, _turn, path, clock, log).KeepAsync(_closing.Token));
        _transaction = new Transaction(_connection);
        new Thread(Work) { IsBackground = true, Name = "database" }.Start();
    }

    /// <summary>What the start has found; null when all was well.</summary>
    public Damage? Damage { get; }

    /// <summary>Does the work in a transaction. The task ends once the result is safe on the disk.</summary>
    public Task<T> Run<T>(Func<Transaction, T> work)
    {
        var job = new Job<T>(work);
        try
        {
            _waiting.Add(job);
            return job.Result;
        }
        catch (InvalidOperationException) // no more are taken
        {
            return Task.FromException<T>(new ObjectDisposedException(nameof(GameDatabase)));
        }
    }

    public Task Run(Action<Transaction> work) => Run(db =>
    {
        work(db);
        return true;
    });

    public async ValueTask DisposeAsync()
    {
        await _closing.CancelAsync().ConfigureAwait(false);
        await _copying.ConfigureAwait(false);
        _waiting.CompleteAdding();
        await _closed.Task.ConfigureAwait(false);
    }

    private void Work()
    {
        var batch = new List<Job>(LargestBatch);
        foreach (var first in _waiting.GetConsumingEnumerable())
        {
            batch.Add(first);
            while (batch.Count < LargestBatch && _waiting.TryTake(out var next))
                batch.Add(next);

            Exception? failure;
            lock (_turn)
                failure = Commit(batch);
            foreach (var job in batch)
                job.End(failure);
            batch.Clear();
        }

        _transaction.Dispose();
        _connection.Dispose();
        _closed.SetResult();
    }

    private Exception? Commit(List<Job> batch)
    {
        try
        {
            _transaction.Run("begin immediate");
            foreach (var job in batch)
            {
                _transaction.Run("savepoint job");
                if (!job.Do(_transaction))
                    _transaction.Run("rollback to job");
                _transaction.Run("release job");
            }

            _transaction.Run("commit");
            return null;
        }
        catch (Exception e) // the disk is full or gone: nothing of the batch has happened
        {
            RollBack();
            return e;
        }
    }

    private void RollBack()
    {
        try
        {
            _transaction.Run("rollback");
        }
        catch (SqliteException)
        {
            // SQLite has already rolled back by itself.
        }
    }

    private abstract class Job
    {
        /// <summary>Does the work; false when it failed and has to be undone.</summary>
        public abstract bool Do(Transaction transaction);

        /// <summary>Hands over the result, or the reason why the whole batch was lost.</summary>
        public abstract void End(Exception? batchFailure);
    }

    private sealed class Job<T>(Func<Transaction, T> work) : Job
    {
        private readonly TaskCompletionSource<T> _result = new(TaskCreationOptions.RunContinuationsAsynchronously);
        private T _value = default!;
        private Exception? _failure;

        public Task<T> Result => _result.Task;

        public override bool Do(Transaction transaction)
        {
            try
            {
                _value = work(transaction);
                return true;
            }
            catch (Exception e) // whoever waits for the result gets it
            {
                _failure = e;
                return false;
            }
        }

        public override void End(Exception? batchFailure)
        {
            if ((batchFailure ?? _failure) is { } failure)
                _result.SetException(failure);
            else
                _result.SetResult(_value);
        }
    }
}
