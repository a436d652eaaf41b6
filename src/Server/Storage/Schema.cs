/*
 * Brings a SQLite database up to the tables that the rest of the storage code queries. The schema
 * is a list of SQL scripts, and the database itself remembers in its user_version how many of them
 * it has been through. Update reads that number, runs the scripts after it in order and stores the
 * new count, all in one transaction. A script's position is therefore its identity: moving,
 * removing or inserting one would make existing databases skip or repeat steps.
 */
using Dapper;
using Microsoft.Data.Sqlite;

namespace Thornvale.Server.Storage;

/// <summary>The schema migrations, in order. Never edit a released step; append a new one.</summary>
static class Schema
{
    /// <summary>
    /// Version n means that the first n steps have run: a new database reports 0 and gets all
    /// eight, one at 2 starts with deposits. Later steps build on earlier ones, as with replies_at,
    /// created in the second and dropped in the seventh. The sixth copies scores into a new table
    /// because SQLite can't alter a primary key. The last turns seasons into weeks counted from
    /// Monday, 5 January 1970: with since = 1700000000 the sum gives 2810 - 1, so season 1 becomes
    /// week 2810, the one that contains the installation date. New databases have no claims to
    /// shift.
    /// </summary>
    static readonly string[] steps =
    [
        """
        CREATE TABLE installation (key BLOB NOT NULL, since INTEGER NOT NULL);

        CREATE TABLE accounts (
            uid INTEGER PRIMARY KEY AUTOINCREMENT, since INTEGER NOT NULL, seen INTEGER NOT NULL, gone INTEGER,
            nickname TEXT COLLATE NOCASE UNIQUE, country TEXT
        );
        INSERT INTO sqlite_sequence (name, seq) VALUES ('accounts', 10000);
        CREATE TABLE logins (platform INTEGER, auth_id TEXT, uid INTEGER NOT NULL, PRIMARY KEY (platform, auth_id)) WITHOUT ROWID;
        CREATE INDEX logins_of ON logins (uid);
        CREATE TABLE saves (uid INTEGER, category TEXT, data TEXT NOT NULL, PRIMARY KEY (uid, category)) WITHOUT ROWID;
        CREATE TABLE portraits (
            uid INTEGER PRIMARY KEY, stage INTEGER NOT NULL DEFAULT 0, level INTEGER NOT NULL DEFAULT 0,
            tower INTEGER NOT NULL DEFAULT 0, weapons TEXT, costumes TEXT, jewels_until INTEGER NOT NULL DEFAULT 0,
            jewels_product TEXT
        );
        CREATE TABLE replies (
            uid INTEGER, method TEXT, request BLOB NOT NULL, reply BLOB NOT NULL, at INTEGER NOT NULL, PRIMARY KEY (uid, method)
        ) WITHOUT ROWID;

        CREATE TABLE balances (uid INTEGER, item INTEGER, amount INTEGER NOT NULL, PRIMARY KEY (uid, item)) WITHOUT ROWID;
        CREATE TABLE claims (
            uid INTEGER, kind TEXT, id INTEGER, period INTEGER, count INTEGER NOT NULL, PRIMARY KEY (uid, kind, id, period)
        ) WITHOUT ROWID;
        CREATE TABLE orders (id TEXT PRIMARY KEY, uid INTEGER NOT NULL, at INTEGER NOT NULL) WITHOUT ROWID;
        CREATE TABLE posts (
            id INTEGER PRIMARY KEY AUTOINCREMENT, uid INTEGER NOT NULL, type TEXT NOT NULL, title TEXT NOT NULL,
            items TEXT NOT NULL, read INTEGER NOT NULL DEFAULT 0
        );
        CREATE INDEX posts_of ON posts (uid, read);

        CREATE TABLE scores (
            contest TEXT, season INTEGER, uid INTEGER, score INTEGER NOT NULL, level INTEGER NOT NULL,
            PRIMARY KEY (contest, season, uid)
        ) WITHOUT ROWID;
        CREATE TABLE league (
            season INTEGER, uid INTEGER, tier INTEGER NOT NULL, score INTEGER NOT NULL DEFAULT 0,
            fighting INTEGER NOT NULL DEFAULT 0, settled INTEGER NOT NULL DEFAULT 0, PRIMARY KEY (uid, season)
        ) WITHOUT ROWID;

        CREATE TABLE guilds (
            id INTEGER PRIMARY KEY AUTOINCREMENT, server INTEGER NOT NULL, name TEXT COLLATE NOCASE UNIQUE NOT NULL,
            logo TEXT NOT NULL, description TEXT NOT NULL, join_type INTEGER NOT NULL, max_members INTEGER NOT NULL,
            minimum INTEGER NOT NULL, metadata TEXT NOT NULL, since INTEGER NOT NULL, visitors INTEGER NOT NULL DEFAULT 0
        );
        CREATE TABLE members (
            uid INTEGER PRIMARY KEY, guild INTEGER NOT NULL, role INTEGER NOT NULL, metadata TEXT, joined INTEGER NOT NULL,
            began INTEGER
        );
        CREATE INDEX members_of ON members (guild);
        CREATE TABLE applications (
            id INTEGER PRIMARY KEY AUTOINCREMENT, guild INTEGER NOT NULL, uid INTEGER UNIQUE NOT NULL, metadata TEXT,
            at INTEGER NOT NULL, began INTEGER
        );
        CREATE TABLE departures (
            id INTEGER PRIMARY KEY AUTOINCREMENT, guild INTEGER NOT NULL, uid INTEGER NOT NULL, status INTEGER NOT NULL,
            left_by INTEGER NOT NULL, at INTEGER NOT NULL
        );
        CREATE INDEX departures_of ON departures (uid);
        """,
        """
        DROP TABLE replies;
        CREATE TABLE replies (
            uid INTEGER, id TEXT, status INTEGER NOT NULL, reply BLOB NOT NULL, at INTEGER NOT NULL, PRIMARY KEY (uid, id)
        ) WITHOUT ROWID;
        CREATE INDEX replies_at ON replies (uid, at);
        ALTER TABLE accounts ADD COLUMN run TEXT NOT NULL DEFAULT '';
        """,
        """
        CREATE TABLE deposits (uid INTEGER NOT NULL, run TEXT NOT NULL, category TEXT NOT NULL, item INTEGER NOT NULL, amount INTEGER NOT NULL);
        CREATE INDEX deposits_of ON deposits (uid, category);
        """,
        """
        CREATE TABLE chat (
            id INTEGER PRIMARY KEY AUTOINCREMENT, guild INTEGER NOT NULL, uid INTEGER NOT NULL, at INTEGER NOT NULL, name TEXT NOT NULL,
            text TEXT NOT NULL, param TEXT NOT NULL
        );
        CREATE UNIQUE INDEX chat_of ON chat (guild, at);
        """,
        """
        CREATE TABLE held_claims (
            uid INTEGER NOT NULL, run TEXT NOT NULL, category TEXT NOT NULL, kind TEXT NOT NULL, id INTEGER NOT NULL, period INTEGER NOT NULL
        );
        CREATE INDEX held_claims_of ON held_claims (uid, category);
        """,
        """
        CREATE TABLE guild_scores (
            contest TEXT, season INTEGER, uid INTEGER, guild INTEGER, score INTEGER NOT NULL, level INTEGER NOT NULL,
            PRIMARY KEY (contest, season, uid, guild)
        ) WITHOUT ROWID;
        INSERT INTO guild_scores SELECT contest, season, uid, 0, score, coalesce((SELECT stage FROM portraits WHERE uid = scores.uid), 0)
            FROM scores WHERE contest = 'BossRaid';
        INSERT INTO guild_scores SELECT contest, season, uid, coalesce((SELECT guild FROM members WHERE uid = scores.uid), 0), score, level
            FROM scores WHERE contest = 'GuildRaid';
        DROP TABLE scores;
        ALTER TABLE guild_scores RENAME TO scores;
        CREATE INDEX scores_by_rank ON scores (contest, season, score);

        CREATE TABLE raid_days (uid INTEGER PRIMARY KEY, day INTEGER NOT NULL, score INTEGER NOT NULL);
        INSERT INTO raid_days SELECT uid, seen / 86400, score FROM scores JOIN accounts USING (uid)
            WHERE contest = 'BossRaid' AND season = (SELECT max(season) FROM scores WHERE contest = 'BossRaid');

        CREATE TABLE guild_results (
            season INTEGER, rank INTEGER, guild INTEGER NOT NULL, name TEXT NOT NULL, logo TEXT NOT NULL, member_count INTEGER NOT NULL,
            score INTEGER NOT NULL, PRIMARY KEY (season, rank)
        ) WITHOUT ROWID;
        CREATE TABLE guild_result_members (season INTEGER, uid INTEGER, guild INTEGER NOT NULL, PRIMARY KEY (season, uid)) WITHOUT ROWID;

        ALTER TABLE league ADD COLUMN stage INTEGER NOT NULL DEFAULT 0;
        UPDATE league SET stage = coalesce((SELECT stage FROM portraits WHERE uid = league.uid), 0);

        DELETE FROM departures WHERE uid IN (SELECT uid FROM accounts WHERE gone IS NOT NULL);
        """,
        "DROP INDEX replies_at",
        """
        -- The raid shop counted by season, the others by week.
        UPDATE claims SET period = period + (SELECT (since - 345600) / 604800 - 1 FROM installation) WHERE kind = 'RaidShop';
        UPDATE held_claims SET period = period + (SELECT (since - 345600) / 604800 - 1 FROM installation) WHERE kind = 'RaidShop';
        """,
    ];

    /// <exception cref="StorageException">The database has steps that this version doesn't know.</exception>
    public static void Update(SqliteConnection connection)
    {
        // Covers all pending steps and the version number together. If a step throws, disposal
        // rolls back everything, tables included, and the database stays at its old version for
        // the next try. The transaction takes the write lock at once, so the version read below
        // can't change before the steps run. The Dapper calls needn't name it, because commands
        // created by the connection join its open transaction.
        using var transaction = connection.BeginTransaction();
        // SQLite keeps this number in the database file and starts it at 0, so a file without
        // tables needs no special case.
        int done = connection.ExecuteScalar<int>("PRAGMA user_version");
        // Thrown before anything is written, so the newer database stays as it was. With eight
        // steps, 9 is refused, while 8 passes and leaves nothing to run.
        if (done > steps.Length) throw new StorageException(StorageFault.Newer, connection.DataSource);

        // One Execute runs all statements of a step, however many its text holds. Data is moved
        // inside the steps too, so their order matters within a text as well as between texts.
        foreach (string step in steps.Skip(done))
            connection.Execute(step);
        connection.Execute($"PRAGMA user_version = {steps.Length}");
        // Until here nothing is permanent. The version has to be set before this, or a crash in
        // between would leave new tables under an old number and the next start would run their
        // steps again.
        transaction.Commit();
    }
}
